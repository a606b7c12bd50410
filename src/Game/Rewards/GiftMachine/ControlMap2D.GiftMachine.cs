using Morvane.Engine;

namespace QProject;

/// <summary>The map's ways to the gift machine.</summary>
public sealed partial class ControlMap2D
{
    /// <summary>The step of the tutorial that leads there.</summary>
    const int StepWithGiftMachine = 29;

    [Message]
    public void TimingGift()
    {
        AdsManager.instance.Fetch(AdsManager.MEDIATION_TYPE.REWARDED_VIDEO, AdsManager.MEDIATION_STATE.SPIN);
        if (IsGuarded || (QTutorialManager.isTutorialPlay && Record.tutorialStep != StepWithGiftMachine))
            return;
        Screens.Show(Screens.timingGiftController);
        Report("TimingGift");
    }

    [Message] public void OpenCasino() => TimingGift();

    /// <summary>Gives free spins back while the map shows; the machine does so itself while it is open.</summary>
    void UpdateFreeSpin()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_NONE && Game.IsNeedCheckFreeSpin())
            Game.RefillFreeSpins();
    }
}
