using Morvane.Engine;

namespace QProject;

/// <summary>
/// The gift machine: three reels with gifts. A spin is free after a waiting time, or costs gold or a video. The gift is
/// drawn and saved as a pending reward before the reel moves. The other files of this class contain the movement of the
/// reels, the gifts, the ways to pay, and the rewards for many spins.
/// </summary>
public sealed partial class ControlTimingGift : Component
{
    /// <summary>Group of the tweens that move the machine's arm at the start of a spin.</summary>
    const int ArmGroup = 1;

    /// <summary>The reels, which spin by changing their y position.</summary>
    public List<Grid> itemsPos;
    public List<TagButton> btnFreeSpin, btnGoldSpin;

    /// <summary>Lights behind the gifts that were won.</summary>
    public List<Widget> sprLight;
    public List<Label> labelFreeSpin;

    /// <summary>The countdown to the next free spin, with the child "Time".</summary>
    public SceneObject NextFree_Timer;

    /// <summary>The state of each reel.</summary>
    [Runtime] public List<SpinItem> curPinItem = [];
    [Runtime] public TGSpinType currentSpintType;

    /// <summary>Data for the report of each reel's spin.</summary>
    readonly DNAObjectTrackTimeSpin?[] trackObjects = new DNAObjectTrackTimeSpin?[(int)TGItemPanel.Count];

    List<Tweener> armTweens = [];

    public void Init()
    {
        armTweens = [.. SceneObject.GetComponentsInChildren<Tweener>(true).Where(static tween => tween.Group == ArmGroup)];
        foreach (var reel in itemsPos)
            curPinItem.Add(BuildReel(reel, curPinItem.Count));
        UpdateWaitingTimeIndex();
    }

    public void ShowTimingGift()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_NONE)
            Game.subMapState = SubMapState.MAP_STATE_TIMINGGIFT;
        Screens.ShowShow(SceneObject);
        SceneObject.SetActiveWithChildren(true);
        OnHideSpinInfo();
        CountClaimable();
        foreach (var light in sprLight)
            light.SceneObject.SetActive(false);
        CheckFreeSpin();
        UpdateGoldSpinLabel();
        UpdateWaitingTimeIndex();
        ShowPaymentButtons();
        EnableVideoSpins();
        CheckVideoCooldowns();
    }

    public void HideTimingGift()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_TIMINGGIFT)
            Game.subMapState = SubMapState.MAP_STATE_NONE;
        OnHideSpinInfo();
        Screens.HideHide(SceneObject);
        NotificationListener();
    }

    /// <summary>
    /// Handles all buttons of the machine, which are told apart by their object names. Those of a reel
    /// end with its number, starting at 1: "btnGoldSpin2".
    /// </summary>
    [Message]
    void BtnClick()
    {
        string name = PointerEvents.Hovered?.Name ?? "";
        if (name == "btnExit")
        {
            if (isSpinning())
                return;
            HideTimingGift();
        }
        else if (name.Length > 0 && name[^1] - '1' is >= 0 and var reel && reel < curPinItem.Count && !curPinItem[reel].isActive)
        {
            // A reel that is spinning has to stop first, because its gift has not been paid yet.
            Pay(name[..^1], reel);
        }
    }

    void Pay(string button, int reel)
    {
        switch (button)
        {
            case "btnFreeSpin":
                StartSpin(reel, TrackingManager.SpinningCost.FREE, TGSpinType.Free);
                SetFreeSpin(reel);
                break;
            case "btnGoldSpin":
                StartSpin(reel, TrackingManager.SpinningCost.GOLD, TGSpinType.Gold);
                SetGoldSpin(reel);
                break;
            case "btnVideoSpin":
                RequestVideo(reel);
                break;
        }
    }

    void StartSpin(int reel, TrackingManager.SpinningCost cost, TGSpinType type)
    {
        EnabledButtonVideoSpin(false);
        Game.trackingManager.OrNull()?.StartSpining((TGItemPanel)reel, cost);
        currentSpintType = type;
        PlaySpinSound();
    }

    static void PlaySpinSound() => Sounds.Play(QUtil.GetPathEffByID(EffectID.Spin));

    public bool isSpinning() => curPinItem.Exists(static reel => reel.isActive);

    protected override void OnFrame()
    {
        CheckVideoCooldowns();
        for (int reel = 0; reel < curPinItem.Count; reel++)
            if (curPinItem[reel].isActive)
                Spin(reel);
        CheckFreeSpin();
        CheckAdsSpin();
    }

    // Pays the gifts of reels that are still spinning, because entering a battle removes the screen.
    protected override void OnRemoved()
    {
        if (!QSystem.IsInstanceValid())
            return;
        for (int reel = 0; reel < curPinItem.Count; reel++)
            if (curPinItem[reel].isActive)
                Game.PayPendingReward(GetSource(reel));
    }
}
