using Morvane.Engine;
using QProject;

namespace Morvane.Gallery;

/// <summary>
/// Quests that are claimed automatically and raise the rank, optionally in a language as in <c>Quests:de</c>. In
/// <c>Quests:open</c> none is completed, and <c>Quests:skip</c> asks whether to pay to skip one.
/// </summary>
public sealed class Quests : Exhibit
{
    bool isOpen;

    public override int Frames => 700;

    protected override void Build()
    {
        SceneObject.KeepAcrossScenes = true;
        GameStart.Open(new GameOptions { Screen = "Map", Language = Choice.Length == 2 ? Choice : "en" });
    }

    protected override void OnFrame()
    {
        if (isOpen || SceneObject.FindFirst<QSystem>() is not { gameCurState: GameState.GAME_STATE_MAP } game
            || !LoadingManager.instance.IsFinished() || Clock.Frame <= ControlMap2D.countFrameClick)
            return;
        isOpen = true;
        foreach (int quest in game.userData.questMissionData!.Keys.ToArray())
            if (Choice is not ("open" or "skip"))
                game.questManager!.SetCompletedQuest(quest);
        GuiManager.FindMap()!.OpenQuest();
        if (Choice == "skip")
            Screens.Show(Screens.guiSkipQuest, game.userData.questMissionData.Keys.First());
    }

    public override void Check() => Expect(Game.level == (Choice is "open" or "skip" ? 1 : 2));
}
