using Morvane.Engine;

namespace QProject;

/// <summary>
/// The quest screen: the player's rank, what the next one brings, and the quests whose skulls lead there. The other files
/// of this class contain the tabs, the rank panel, the promotion and the hints.
/// </summary>
public sealed partial class GuiQuestEvent : Component
{
    const string RowTemplate = "Prefab/UI/Quest/QuestItem";

    // Tween groups that play when the screen opens.
    const int EntryGroup = 0, RankEntryGroup = 1, RowEntryGroup = 12;

    /// <summary>Parents of the rows, from top to bottom.</summary>
    public Transform[] slots = [];

    /// <summary>At most one row per slot, created when there are enough quests.</summary>
    readonly List<GuiQuestItem> uiItems = [];

    public SceneObject btnBackGO;

    /// <summary>Tells a new player to close this screen.</summary>
    public SceneObject goExitHint;

    bool runningEffect, needsRefresh;

    static QuestMissionRecord? Rank => Tables.configQuestMission.GetMissionRecord(Game.levelQuestMission);

    /// <summary>
    /// Whether input is disabled: skulls are being counted, a row is being claimed, or a new rank is about to show.
    /// </summary>
    public bool RunningEffect => runningEffect || IsRankShowing || uiItems.Exists(static row => row.RunningEffect);

    static bool IsRankShowing => Screens.unlockItemUI.backAll.ActiveInHierarchy;

    public void Init()
    {
        SceneObject.SetActive(false);
        CreateRows(Record.questMissionData?.Count ?? 0);
        Game.CurrSkullChange += UpdateNumSkullDelay;
        Game.QuestComplete += UpdateDailyQuestNotify;
        Game.QuestComplete += UpdateEventQuestNotify;
        Screens.guiSkipQuest.OnClosed += guiSkipQuest_OnClosed;
        dailytask.Init();
    }

    protected override void OnEnabled() => needsRefresh = true;

    /// <summary>
    /// Updates the screen after a window above has closed, such as the store or a new rank. The
    /// remaining skulls may be enough for the next one.
    /// </summary>
    protected override void OnFrame()
    {
        UpdateBackButton();
        if (!needsRefresh || IsRankShowing)
            return;
        needsRefresh = false;
        ShowTabs();
        CheckLevelUp();
    }

    protected override void OnRemoved()
    {
        if (Game.OrNull() is not { } game)
            return;
        game.CurrSkullChange -= UpdateNumSkullDelay;
        game.QuestComplete -= UpdateDailyQuestNotify;
        game.QuestComplete -= UpdateEventQuestNotify;
    }

    public void ShowQuest(QuestSubTab tab = QuestSubTab.Main)
    {
        if (Game.subMapState == SubMapState.MAP_STATE_NONE)
            Game.subMapState = SubMapState.MAP_STATE_QUEST;
        Screens.ShowShow(SceneObject);
        SceneObject.SetActiveWithChildren(true);
        step3.Find(SkullName)!.SceneObject.SetActive(false);
        goCheatRank.SetActive(Game.isUseCheat);
        OfferToSkip();
        _LoadItem();
        RefreshInfo(Game.level);
        foreach (var tween in GetComponentsInChildren<Tweener>())
            if (tween.Group is EntryGroup or RankEntryGroup or RowEntryGroup)
                tween.Replay();
        btnBackGO.SetActive(!QTutorialManager.isTutorialPlay || Game.level > 1);
        goExitHint.SetActive(QTutorialManager.isTutorialPlay);
        ShowTabs();
        ShowTab(tab);
        Game.autoPlay.CheckNewAction();
        AdsManager.instance.OnQuestsOpened();
    }

    /// <summary>Shows the running quests. Returns false if the player's rank is not in the table.</summary>
    public bool _LoadItem()
    {
        if (Rank == null || Record.questMissionData is not { } quests)
            return false;
        CreateRows(quests.Count);
        int next = 0;
        foreach (int quest in quests.Keys.ToArray())
        {
            if (next == slots.Length)
                break;
            var row = uiItems[next++];
            (row.useDelay, row.parentHandler) = (row.outTimeDelay1, this);
            row.RefreshInfo(quest);
        }
        return true;
    }

    void CreateRows(int quests)
    {
        while (uiItems.Count < Math.Min(quests, slots.Length))
            uiItems.Add(Resources.Template(RowTemplate)!.Create(slots[uiItems.Count]).GetComponent<GuiQuestItem>()!);
    }

    /// <summary>Offers to complete a quest for gold after several battles without success. Completed quests are claimed first.</summary>
    static void OfferToSkip()
    {
        if (NumberOfQuestComplete() > 0)
            return;
        foreach (var quest in Record.questMissionData?.Values.AsEnumerable() ?? [])
        {
            if (quest.IsDone || Tables.configQuest.GetQuest(quest.questId) is not { } row || quest.oneTimeOffer < row.battleSkip)
                continue;
            quest.oneTimeOffer = 0;
            Screens.Show(Screens.guiSkipQuest, quest.questId);
            return;
        }
    }

    /// <summary>Called when the offer to skip a quest closes. A quest that was paid for is claimed soon.</summary>
    void guiSkipQuest_OnClosed(int idQuest)
    {
        if (uiItems.Find(row => row.questRecord?.questId == idQuest) is not { } row)
            return;
        row.useDelay = row.outTimeDelay2;
        row.RefreshInfo(idQuest);
        foreach (var tween in row.GetComponentsInChildren<Tweener>())
            if (tween.Group == EntryGroup)
                tween.Replay();
    }

    /// <summary>Updates the displayed rewards, which grow with the rank.</summary>
    public void QuestPanelUpdateReward()
    {
        foreach (var row in uiItems)
            row.ItemQuestUpdateReward();
    }

    /// <summary>Claims quests that the reward of another one has finished.</summary>
    public void ClaimFinishedQuests()
    {
        foreach (var row in uiItems)
            if (row.IsFinishedByOtherQuest)
                row.CheckMyQuest();
    }

    /// <summary>Returns the number of finished quests that have not been claimed.</summary>
    public static int NumberOfQuestComplete() =>
        Record.questMissionData?.Values.Count(static quest => quest.IsDone && !quest.rewarded && quest.oldCounter < quest.currCounter) ?? 0;

    [Message]
    public void OnBtnExitClick()
    {
        if (RunningEffect)
            return;
        if (Screens.qTutorialManager.OrNull()?.IsActiveTutorial2() == true)
            Game.ActiveTutorialInviteFriends();
        Hide();
        GuiManager.FindMap()?.ShowRecommend();
        if (Game.currentSkinRecord != null)
            Screens.Show(Screens.guiChallengeEventController);
    }

    /// <summary>The tag beside the exit button looks like a button, so it does the same.</summary>
    [Message] void OnExitHintClick() => PointerEvents.Click(btnBackGO);

    /// <param name="isGoToEventUI">Whether the event's crates open next instead of the map.</param>
    public void Hide(bool isGoToEventUI = false)
    {
        if (isGoToEventUI)
        {
            Game.subMapState = SubMapState.MAP_STATE_EVENT;
            Screens.HideHide(SceneObject);
            return;
        }
        if (Game.subMapState == SubMapState.MAP_STATE_QUEST)
            Game.subMapState = SubMapState.MAP_STATE_NONE;
        if (GuiManager.FindMap() is { } map)
            map.waitingbackfromquest = false;
        Screens.HideHide(SceneObject);
        Game.ShowRatingIfDue();
    }

    /// <summary>Shows the back button, which is hidden during the tutorial.</summary>
    [Message]
    public void SetActiveBtnBack() => btnBackGO.SetActiveWithChildren(true);
}
