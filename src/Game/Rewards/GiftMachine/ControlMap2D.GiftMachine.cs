using Morvane.Engine;

namespace QProject;

// The gift machine on the map.
public sealed partial class ControlMap2D
{
    /// <summary>The tutorial step that leads to the gift machine.</summary>
    const int StepWithGiftMachine = 29;

    [Message]
    public void TimingGift()
    {
        AdsManager.instance.Fetch(AdsManager.MEDIATION_TYPE.REWARDED_VIDEO, AdsManager.MEDIATION_STATE.SPIN);
        if (IsInputBlocked || (QTutorialManager.isTutorialPlay && Record.tutorialStep != StepWithGiftMachine))
            return;
        Screens.Show(Screens.timingGiftController);
        Report("TimingGift");
    }

    [Message] public void OpenCasino() => TimingGift();

    /// <summary>Refills free spins while the map is shown. While the gift machine is open, it does this itself.</summary>
    void UpdateFreeSpin()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_NONE && Game.IsNeedCheckFreeSpin())
            Game.RefillFreeSpins();
    }
}
