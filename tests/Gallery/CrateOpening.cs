using Morvane.Engine;
using QProject;

namespace Morvane.Gallery;

/// <summary>A crate shakes, bursts and reveals a boost, a skin and gloves, each of which is claimed.</summary>
public sealed class CrateOpening : Exhibit
{
    OpenBoxScreen? screen;
    bool isDone;

    public override int Frames => 1500;

    protected override void Build()
    {
        SceneObject.KeepAcrossScenes = true;
        GameStart.Open(new GameOptions { Screen = "Map" });
    }

    protected override void OnFrame()
    {
        if (screen == null && QSystem.IsInstanceValid() && Game.gameCurState == GameState.GAME_STATE_MAP && LoadingManager.instance.IsFinished())
        {
            screen = Screens.openBoxScreen;
            screen.StartOpenBox([new EventReward((int)LazyEventRewardEnum.BOOST_50DAMAGE, 3), new EventReward(20301, 1), new EventReward(30200, 1)],
                "halloween_gold_trunk", "halloween_gold_trunk_opened", () => isDone = true);
        }
        if (Clock.Frame % 90 == 0 && screen?.btnClaim.GetComponent<Button>() is { Enabled: true })
            screen.OnBtnClaim();
    }

    public override void Check() => Expect(isDone);
}
