using Morvane.Engine;

namespace QProject;

/// <summary>The crossbow trial: a list of its mini games, or one of them. The form of a game determines its rewards.</summary>
public sealed partial class EventGunTrial : Component
{
    /// <summary>Form of the bull's-eye game.</summary>
    internal const int BullseyeForm = 4;

    const int CratesForm = 3;

    /// <summary>What the screen shows: the list of games, one game, or nothing because a battle starts.</summary>
    enum stateEvent { None, EventPanel, EventInfo, StartGame }

    static readonly PerRun<int> openedWeek = new(() => 0);

    public SceneObject goContent, eventPanel, eventInfo;
    public ItemSkinDetail goSkinDetail;
    public ItemGloveDetail goGlovesDetail;
    public PictureWidget Bg;
    public Grid miniGameGroup;
    public EventGunTrialMiniItem[] miniEventItem = [];
    public Sprite curMiniEventIcon;
    public Label curMiniEventTitle, curMiniEventDes, lbScoreDes, lbResetDailyCountdown;

    /// <summary>Parts that only some forms have: score and ranks, crates, a target, and the start button.</summary>
    public SceneObject goScore, goRewardListForm1_2, goInfoForm3, goInfoForm4, goPlayGroup;

    /// <summary>Icons for tickets and tokens. Each form has its own sprites.</summary>
    public Sprite[] ticketSprites = [], tokenSprites = [];

    stateEvent state;
    long shownSecond;

    /// <summary>The week of the mini game that was opened last, which is also the one that is played; 0 for none.</summary>
    public static int curEventWeek { get => openedWeek.Value; set => openedWeek.Value = value; }

    /// <summary>Settings of the current mini game.</summary>
    public static MiniEventInfo? curminieventinfo => curEventWeek == 0 ? null : LiveEvents.GetMiniEventInfo((MiniEventWeek)curEventWeek);

    /// <summary>The player's progress in the current mini game.</summary>
    public static MiniEventStoreData? curuserData => curEventWeek == 0 ? null : LiveEvents.GetMiniEventUserData((MiniEventWeek)curEventWeek);

    /// <summary>The player's tickets for the current mini game.</summary>
    public static int GetTicketData() => curuserData?.ticket ?? 0;

    /// <summary>The player's score in the current mini game: points, or kills if these open crates.</summary>
    public static int GetTokenData() => curuserData?.token ?? 0;

    internal static int Form => curminieventinfo?.form ?? 1;

    public void Init()
    {
        Game.MiniEventsChange += UpdateCurrentScore;
        Game.SkinPartChange += UpdateProcessPiece;
        Game.InventoryChange += UpdateProcessPiece;
    }

    public void ShowEvent()
    {
        StartDay();
        Screens.ShowShow(goContent);
        goSkinDetail.SceneObject.SetActive(false);
        goGlovesDetail.SceneObject.SetActive(false);
        Game.subMapState = SubMapState.MAP_STATE_MONKEYEVENT;
        Show(stateEvent.EventPanel);
        var (name, code, _, week) = EventStatics.PlayedMiniEvent;
        Game.trackingManager.OrNull()?.LogFBLazyEventViewUI(name, code, week, -1);
        Game.deltaDNATrackingManager.OrNull()?.LazyEventViewUI(name, code);
    }

    /// <summary>Opens the screen again after a battle, with the same mini game if its week has not ended.</summary>
    public void ShowEventWeek(int week)
    {
        ShowEvent();
        if (LiveEvents.GetMiniEventStatus((MiniEventWeek)week) == MiniEventStatus.Active)
            MiniGameClick(week);
    }

    void Show(stateEvent mState)
    {
        state = mState;
        bool isList = mState == stateEvent.EventPanel;
        Bg.Picture = Resources.Texture($"Pictures/grounds/{(isList ? "BgCrossBow" : "cross_bow_UI_detail_blur")}");
        eventPanel.SetActive(isList);
        eventInfo.SetActive(!isList);
        if (isList)
            UpdateMiniEvent();
    }

    /// <summary>Lists the active mini games. If there are none left, the event has ended and leaves the map.</summary>
    public void UpdateMiniEvent()
    {
        for (int i = 0; i < miniEventItem.Length; i++)
            miniEventItem[i].SetUp((MiniEventWeek)(i + 1), this);
        miniGameGroup.Reposition();
        if (!Server.isMonkeyEventValid)
            Hide();
    }

    /// <summary>Opens a mini game.</summary>
    public void MiniGameClick(int week)
    {
        curEventWeek = week;
        if (curminieventinfo is not { } settings)
            return;
        Show(stateEvent.EventInfo);
        SetShowHide(settings);
        UpdateCurEventInfo(settings);
        UpdateCheatStatus();
        UpdateProcessPiece();
        UpdateCurrentScore();
    }

    /// <summary>Shows the parts of a form, and its rewards.</summary>
    void SetShowHide(MiniEventInfo settings)
    {
        bool hasRanks = settings.form is 1 or 2;
        goScore.SetActive(hasRanks);
        goRewardListForm1_2.SetActive(hasRanks);
        goInfoForm3.SetActive(settings.form == CratesForm);
        goInfoForm4.SetActive(settings.form == BullseyeForm);
        goPlayGroup.SetActive(settings.form != CratesForm);
        if (settings.form == CratesForm)
            ShowCrates();
        else if (settings.form == BullseyeForm)
            ShowRings();
        else
            InitRankReward(settings.form);
    }

    void UpdateCurEventInfo(MiniEventInfo settings)
    {
        foreach (var ticket in ticketSprites)
            ticket.SpriteName = $"monkeyTicket_f{settings.form}";
        foreach (var token in tokenSprites)
            token.SpriteName = $"monkeyToken_f{settings.form}";
        var gameplay = (MiniEventGameplay)settings.gameplay;
        curMiniEventIcon.SpriteName = LiveEvents.GetMiniEventSpriteName(gameplay);
        curMiniEventTitle.Text = LiveEvents.GetMiniGameName(gameplay);
        curMiniEventDes.Text = LiveEvents.GetMiniGameDes(gameplay);
    }

    /// <summary>Updates the player's tickets and score in the current mini game.</summary>
    void UpdateCurrentScore()
    {
        if (state != stateEvent.EventInfo || curminieventinfo is not { } settings || curuserData is not { } progress)
            return;
        lbScoreDes.Text = $"[E7701E]{LiveEvents.GetScoreDesByForm((MiniEventForm)settings.form)}[-] {QUtil.GetStringFormatNum(progress.token)}";
        lbTicketForm3.Text = QUtil.GetStringFormatNum(progress.ticket);
        UpdateTicketButton(settings, progress);
        foreach (var row in settings.form is 1 or 2 ? lsEventGunTrialItem[settings.form - 1] : [])
            row.UpdateBtnClaim();
    }

    /// <summary>Goes back from the game to the list, or closes the screen.</summary>
    [Message]
    public void Hide()
    {
        if (state == stateEvent.EventInfo)
        {
            Show(stateEvent.EventPanel);
            return;
        }
        if (state == stateEvent.StartGame)
            RemoveElemReward(Form, isClearToken: true);
        state = stateEvent.None;
        Screens.HideHide(goContent);
        Game.subMapState = SubMapState.MAP_STATE_NONE;
        if (GuiManager.FindMap() is not { } map)
            return;
        map.waitingbackfromquest = false;
        map.CheckShowBtnEvent();
    }

    protected override void OnFrame()
    {
        if (goPlayGroup.ActiveInHierarchy)
            UpdateRemainTime();
    }

    void UpdateRemainTime()
    {
        long now = Server.lServerTime;
        if (now / TimeSpan.TicksPerSecond == shownSecond)
            return;
        shownSecond = now / TimeSpan.TicksPerSecond;
        if (StartDay())
        {
            if (Form is 1 or 2)
                UpdateRewardData(Form);
            UpdateCurrentScore();
        }
        var timeToMidnight = new TimeSpan(23, 59, 59) - TimeSpan.FromSeconds((int)DateTime.FromFileTime(now).TimeOfDay.TotalSeconds);
        long untilEnd = Server.GetMiniGame((MiniEventWeek)curEventWeek).timeToEnd.ToFileTime() - now;
        lbResetDailyCountdown.Text = untilEnd <= timeToMidnight.Ticks + TimeSpan.TicksPerSecond
            ? QUtil.ParseString(TextId.EndsIn, QUtil.TimeToStringFull(untilEnd))
            : $"{QUtil.GetString(Form == BullseyeForm ? TextId.NewArrowTicketsIn : TextId.NewTicketsIn)} {timeToMidnight:hh\\:mm\\:ss}";
    }
}
