using Morvane.Engine;

namespace QProject;

/// <summary>
/// The gift machine: three reels of gifts, each turned for free after a while, for gold, or for a video. What a reel will show is
/// drawn and promised to the player before it moves. The other files hold the reels' motion, what they give, the ways to pay, and
/// the rewards for many spins.
/// </summary>
public sealed partial class ControlTimingGift : Component
{
    const int ArmGroup = 1;

    /// <summary>The reels; each moves by its height.</summary>
    public List<Grid> itemsPos;
    public List<TagButton> btnFreeSpin, btnGoldSpin;

    /// <summary>Behind the gift that a reel has won.</summary>
    public List<Widget> sprLight;
    public List<Label> labelFreeSpin;

    /// <summary>The countdown to the next free spin, with the child "Time".</summary>
    public SceneObject NextFree_Timer;

    [Runtime] public List<SpinItem> curPinItem = [];
    [Runtime] public TGSpinType currentSpintType;

    /// <summary>For each reel, what its spin is reported with.</summary>
    readonly DNAObjectTrackTimeSpin?[] trackObjects = new DNAObjectTrackTimeSpin?[(int)TGItemPanel.Count];

    List<Tweener> arm = [];

    public void Init()
    {
        arm = [.. SceneObject.GetComponentsInChildren<Tweener>(true).Where(static tween => tween.Group == ArmGroup)];
        foreach (var reel in itemsPos)
            curPinItem.Add(BuildReel(reel, curPinItem.Count));
        FindStep();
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
        FindStep();
        ShowWaysToPay();
        ReadyVideoSpins();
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

    /// <summary>Hears all buttons of the machine, and knows them by their names.</summary>
    [Message]
    void BtnClick()
    {
        string name = Touching.Hovered?.Name ?? "";
        if (name == "btnExit")
        {
            if (isSpinning())
                return;
            HideTimingGift();
        }
        else if (name.Length > 0 && name[^1] - '1' is >= 0 and var reel && reel < curPinItem.Count && !curPinItem[reel].isActive)
        {
            // A reel that turns already finishes first: its gift is still to come.
            Pay(name[..^1], reel);
        }
    }

    void Pay(string button, int reel)
    {
        switch (button)
        {
            case "btnFreeSpin":
                BeginSpin(reel, TrackingManager.SpinningCost.FREE, TGSpinType.Free);
                SetFreeSpin(reel);
                break;
            case "btnGoldSpin":
                BeginSpin(reel, TrackingManager.SpinningCost.GOLD, TGSpinType.Gold);
                SetGoldSpin(reel);
                break;
            case "btnVideoSpin":
                AskForVideo(reel);
                break;
        }
    }

    void BeginSpin(int reel, TrackingManager.SpinningCost cost, TGSpinType type)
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

    // The way into a battle takes the screen away, and a reel may still be turning.
    protected override void OnRemoved()
    {
        if (!QSystem.IsInstanceValid())
            return;
        for (int reel = 0; reel < curPinItem.Count; reel++)
            if (curPinItem[reel].isActive)
                Game.KeepPromise(SourceOf(reel));
    }
}
