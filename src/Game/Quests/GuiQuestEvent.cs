using Morvane.Engine;

namespace QProject;

/// <summary>
/// The quests over the map: the player's rank, what the next one brings, and the quests whose skulls lead there. The other files
/// hold the tabs, the rank's panel, the way up, and the hints.
/// </summary>
public sealed partial class GuiQuestEvent : Component
{
    const string RowTemplate = "Prefab/UI/Quest/QuestItem";

    // Motions that play when the screen opens.
    const int Entry = 0, EntryOfRank = 1, EntryOfRows = 12;

    /// <summary>Where the rows lie, from top to bottom.</summary>
    public Transform[] slots = [];

    /// <summary>One a slot, for as many quests as there have been at a time.</summary>
    readonly List<GuiQuestItem> uiItems = [];

    public SceneObject btnBackGO;

    /// <summary>Tells a new player that this window wants to be closed.</summary>
    public SceneObject goExitHint;

    bool runningEffect, hasComeBack;

    static QuestMissionRecord? Rank => Tables.configQuestMission.GetMissionRecord(Game.levelQuestMission);

    /// <summary>Nothing can be pressed while skulls are counted, a row is claimed, or a new rank is about to show.</summary>
    public bool RunningEffect => runningEffect || IsRankShowing || uiItems.Exists(static row => row.RunningEffect);

    static bool IsRankShowing => Screens.unlockItemUI.backAll.ActiveInHierarchy;

    public void Init()
    {
        SceneObject.SetActive(false);
        MakeRows(Record.questMissionData?.Count ?? 0);
        Game.CurrSkullChange += UpdateNumSkullDelay;
        Game.QuestComplete += UpdateDailyQuestNotify;
        Game.QuestComplete += UpdateEventQuestNotify;
        Screens.guiSkipQuest.OnClosed += guiSkipQuest_OnClosed;
        dailytask.Init();
    }

    protected override void OnEnabled() => hasComeBack = true;

    /// <summary>After a window above, such as the store or the pop-up of a new rank: skulls that were left may make the next one.</summary>
    protected override void OnFrame()
    {
        OfferWayOut();
        if (!hasComeBack || IsRankShowing)
            return;
        hasComeBack = false;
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
            if (tween.Group is Entry or EntryOfRank or EntryOfRows)
                tween.Replay();
        btnBackGO.SetActive(!QTutorialManager.isTutorialPlay || Game.level > 1);
        goExitHint.SetActive(QTutorialManager.isTutorialPlay);
        ShowTabs();
        ShowTab(tab);
        Game.autoPlay.CheckNewAction();
        AdsManager.instance.OnQuestsOpened();
    }

    /// <summary>Gives each running quest its row; false without a rank.</summary>
    public bool _LoadItem()
    {
        if (Rank == null || Record.questMissionData is not { } quests)
            return false;
        MakeRows(quests.Count);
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

    void MakeRows(int quests)
    {
        while (uiItems.Count < Math.Min(quests, slots.Length))
            uiItems.Add(Resources.Template(RowTemplate)!.Create(slots[uiItems.Count]).GetComponent<GuiQuestItem>()!);
    }

    /// <summary>Offers to pay for a quest that some battles have not done. Quests that are done come first: nothing covers what they pay.</summary>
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

    /// <summary>The question about a quest was answered: one that was paid for is claimed soon.</summary>
    void guiSkipQuest_OnClosed(int idQuest)
    {
        if (uiItems.Find(row => row.questRecord?.questId == idQuest) is not { } row)
            return;
        row.useDelay = row.outTimeDelay2;
        row.RefreshInfo(idQuest);
        foreach (var tween in row.GetComponentsInChildren<Tweener>())
            if (tween.Group == Entry)
                tween.Replay();
    }

    /// <summary>A new rank pays more for the quests that are running.</summary>
    public void QuestPanelUpdateReward()
    {
        foreach (var row in uiItems)
            row.ItemQuestUpdateReward();
    }

    /// <summary>Claims what others have done by their pay.</summary>
    public void ClaimDoneByOthers()
    {
        foreach (var row in uiItems)
            if (row.IsDoneByOthers)
                row.CheckMyQuest();
    }

    /// <summary>Running quests that are done and were not claimed yet.</summary>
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

    /// <summary>The tag beside the cross looks like the way on, so it does what the cross does.</summary>
    [Message] void OnExitHintClick() => Touching.Click(btnBackGO);

    /// <param name="isGoToEventUI">The event's crates open next, and not the map.</param>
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

    /// <summary>The tutorial has no more use for a screen without a way out.</summary>
    [Message]
    public void SetActiveBtnBack() => btnBackGO.SetActiveWithChildren(true);
}
