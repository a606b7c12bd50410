using Morvane.Engine;
using QProject;

namespace Morvane.Gallery;

/// <summary>The revive dialog, with a video as one of the options; in a language as in <c>ReviveDialog:de</c>.</summary>
public sealed class ReviveDialog : Exhibit
{
    bool isOpen;

    public override int Frames => 1100;

    protected override void Build()
    {
        SceneObject.KeepAcrossScenes = true;
        GameStart.Open(new GameOptions { Mission = 3, Language = Choice == "" ? "en" : Choice });
    }

    protected override void OnFrame()
    {
        if (isOpen || SceneObject.FindFirst<Gameplay>() == null || !Game.isGameStarted || CutSceneManager.isPlayingCutScene)
            return;
        isOpen = true;
        Record.curIndexMission = 3;
        Screens.Show(Screens.reviveUIController!);
    }

    public override void Check() => Expect(isOpen);
}
