using Morvane.Engine;

namespace QProject;

/// <summary>The tab of the daily quests, with the big reward for finishing most of them.</summary>
public sealed class GuiDailyTaskEvent : DrawnQuestList
{
    static List<DailyQuestData> Quests => Record.dailyQuestData;

    private protected override IReadOnlyList<DrawnQuestData> Sort()
    {
        Quests.Sort(DrawnQuestData.Compare);
        return Quests;
    }

    private protected override bool CanOpen(DrawnQuestData quest) =>
        DailyQuestManager.GetQuestAction(((DailyQuestData)quest).questType).Action != DailyQuestAction.NONE;

    internal override void Go(DrawnQuestData quest) => Game.dailyQuestManager!.ExecuteQuest((DailyQuestData)quest);

    internal override void Claim(DrawnQuestData quest)
    {
        Game.dailyQuestManager!.Claim((DailyQuestData)quest);
        if (DailyQuestManager.GetIndexQuestCompleteButNotClaimed() is not -1 and var next)
            MoveToUnclaimedQuest(next);
    }

    public void Show()
    {
        if (Quests.Count == 0)
            Game.dailyQuestManager!.Init(force: true);
        if (Record.level >= QDefine.MAX_DAILY_MISSION_SHOW)
            Record.dailyQuestNewFeature = false;
        Game.CallQuestComplete();
        // Friends cannot be invited, so such a quest could never be finished.
        Quests.RemoveAll(static quest => quest.questType == DailyQuestType.InviteFriend);
        Refresh();
        btnRefresh.SetActive(Game.isUseCheat);
        MoveToUnclaimedQuest(DailyQuestManager.GetIndexQuestCompleteButNotClaimed());
    }

    private protected override void ShowBigReward()
    {
        bool isPaid = Record.dailyQuestClaimedBigReward;
        ShowBigReward(DailyQuestManager.CountFinishedQuest(), DailyQuestManager.NUM_QUEST_TO_CLAIM_GOLD, DailyQuestManager.GOLD_FINISH_ALL_QUEST, isPaid);
        lbAllReward.SceneObject.SetActive(!isPaid);
        lbComplete.TextId = TextId.DailyQuestsArePaid;
        lbComplete.SceneObject.SetActive(isPaid);
    }

    [Message]
    public void ClaimAllClick()
    {
        if (!DailyQuestManager.CanClaimBigReward())
            return;
        Game.dailyQuestManager!.ClaimBigReward();
        Game.IncreaseTrackingTotalCompletedDailyQuest(1);
        Refresh();
    }

    [Message]
    public void RefreshClick()
    {
        Game.dailyQuestManager!.Init(force: true);
        Show();
    }
}
