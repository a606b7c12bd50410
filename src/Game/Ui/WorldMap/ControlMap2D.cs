using Morvane.Engine;

namespace QProject;

/// <summary>
/// The world map. It is created once, shown when its scene has loaded, and hidden when a battle starts to load. The other
/// files of this class contain its missions, icons, buttons and animations.
/// </summary>
public sealed partial class ControlMap2D : Component
{
    /// <summary>Number of frames after a scene change in which clicks and dialogs still have to wait.</summary>
    const int BlockedFrames = 10;

    static readonly PerRun<int> blockedUntil = new(() => 0);

    public StartBattleNotification startBattleNotification;
    public MapViewport viewPortCamera;
    public MapTags mapTags;
    public BoTextureDu botexture;

    // While one of these is true, the map opens no queued dialogs.
    /// <summary>Whether the quests or the crossbow trial open by themselves after a battle, or are still open.</summary>
    [Runtime] public bool waitingbackfromquest;
    /// <summary>Whether the player is asked which saved data to keep.</summary>
    [Runtime] public bool waitForPopupLoadData;
    /// <summary>Whether the player is asked for a rating.</summary>
    [Runtime] public bool isOpenningRateAppDialog;

    /// <summary>Clicks and dialogs have to wait until after this frame.</summary>
    public static int countFrameClick { get => blockedUntil.Value; set => blockedUntil.Value = value; }

    static bool IsInputBlocked => Clock.Frame <= countFrameClick;

    public BattleEquip battleEquip => Screens.battleEquip;

    public ControlMission controlMission => Screens.controlMission;

    /// <summary>Called once, before the map is first shown.</summary>
    public void Init()
    {
        LoadPromoPackageBinary();
        listCurPos = Game.listCurPosMission;
        listCurPos.Clear();
        listCurPos.AddRange(Record.dicMission.Keys);
        AddCallBack();
        InitIconDefault();
        Refresh();
    }

    void AddCallBack()
    {
        Game.GamemoneyChange += GameMoneyChange;
        Game.GamemoneyChangeInvi += GameMoneyChangeInvi;
        Game.PaymoneyChange += PayMoneyChange;
        Game.PaymoneyChangeInvi += PayMoneyChangeInvi;
        Game.LevelChange += LevelChange;
        Game.DicMissionChange += DicMissionChange;
        LoadingManager.instance.LoadingSceneStart += LoadingSceneStart;
        LoadingManager.instance.LoadingSceneEnd += LoadingSceneEnd;
        Screens.MapUncovered += ResetScanner;
    }

    /// <summary>Updates labels and missions.</summary>
    public void Refresh()
    {
        GameMoneyChange();
        PayMoneyChange();
        ShowRank();
        if (Record.countBattleInit <= 0 && Record.dicMission.Count == 0)
            return;
        if (Game.countLose >= LossesBeforeEasyMission)
            RestoreEasyMission();
        if (Record.countBattleInit > Record.dicMission.Count)
            InitNewMissionV2(Record.countBattleInit - Record.dicMission.Count);
        InitIconMission();
        CheckGunSale();
        GunTrainManager.instance.CheckCreateMissionByCampaign();
        InitIconTrialMission();
        ShowSniperIcon();
        Endlesshandler(isForceActive: false);
        mapTags.Arrange(immediately: true);
    }

    public void Show()
    {
        Game.CorrectTimestamps();
        Game.subMapState = SubMapState.MAP_STATE_NONE;
        SceneObject.SetActive(true);
        GunTrainManager.instance.CheckRefreshMissionByNewDay();
        bool isFirstTime = Game.isFirstTimeWorldMap;
        if (isFirstTime)
            ShowFirstTime();
        if (!QTutorialManager.isTutorialPlay)
        {
            GunTrainManager.instance.CheckCreateMissionByTime();
            Game.CheckNotificationReward();
            ShowEndlessBoostRewardNoti();
            ShowRecommend();
            CloseCampaigns();
        }
        challengeBtn.SetActive(Game.HasChallenges);
        Refresh();
        CheckUpgradeGunSuggestion();
        MoveMapToCenterOfMisions();
        Game.CallInventoryBoostItemChange();
        CheckShowBtnEvent();
        Game.ShowIconFacebookAndGoogle();
        CheckOffers();
        // After the starter offer, which would be discarded if another pack had been queued just before.
        if (isFirstTime)
            QueueSpecialOffers();
        CheckVideoOffer();
    }

    /// <summary>Called when the map is first shown in a run.</summary>
    void ShowFirstTime()
    {
        Game.trackingManager.OrNull()?.LogFBGameTimeFirstTimeWorldMap();
        Game.CheckNewDayLocal();
        Game.isReadyToHandleChallengeMode = true;
        Game.lastplayinglocaltime = Clock.LocalNow.Ticks;
        Game.CallDoneToLoadGameData();
        Game.CheckChangeToNewTrialRule();
        if (Game.CM_IsActive)
            Game.CreateMissingChallengeMission();
        QueueEntryDialogs();
        Game.isFirstTimeWorldMap = false;
        CountSuccessiveRuns();
    }

    /// <summary>Assigns no variant to A/B campaigns for which the server has not sent one.</summary>
    static void CloseCampaigns()
    {
        foreach (var (campaign, variant) in Record.abTestingInfo.ToArray())
            if (variant == "")
                Record.abTestingInfo[campaign] = "no_ab_test";
    }

    /// <summary>Counts successive runs. After a pause of a day or more, the count starts again at 0.</summary>
    static void CountSuccessiveRuns()
    {
        long last = Game.timeToPlayingGameRecordOnceAtBeginning, now = Clock.LocalNow.Ticks;
        Game.sessionPlayingGamePerDay = last != 0 && (now - last) / TimeSpan.TicksPerDay == 0 ? Game.sessionPlayingGamePerDay + 1 : 0;
        Game.timeToPlayingGameRecordOnceAtBeginning = now;
    }

    public void Hide()
    {
        Game.subMapState = SubMapState.MAP_STATE_NONE;
        waitingbackfromquest = false;
        QRecommend.instance.HideRecommend();
        SceneObject.SetActive(false);
    }

    void LoadingSceneStart()
    {
        if (Game.curSceneID == SceneID.Map)
            botexture.reloadTextureWhenNeed();
        else
            Hide();
    }

    void LoadingSceneEnd()
    {
        countFrameClick = Clock.Frame + BlockedFrames;
        Game.listBtnBack.Clear();
        if (Game.curSceneID == SceneID.Map)
            Show();
        else
            botexture.boTexture1();
    }

    /// <summary>Updates the offer, for example after another record was loaded.</summary>
    public void LoadPromoPackageBinary()
    {
        if (Record.curPromo >= 0)
            promosCof = Tables.configRecommend_Starter.GetConfigById(Record.curPromo);
    }
}
