using Morvane.Engine;

namespace QProject;

// Rewards of the event's quests, and the screens in which they can be completed.
public sealed partial class EventQuestManager
{
    const string Source = "event quest";

    public const int GOLD_FINISH_ALL_QUEST = 15;

    static List<EventQuestData> Quests => Record.eventQuestData;

    public static int NUM_QUEST_TO_CLAIM_GOLD => DailyQuestManager.GetRequiredCount(Quests.Count);

    public static List<EventQuestData> GetIncompleteQuest() => Quests.FindAll(static quest => quest.status == EventQuestStatus.NEW);

    public static int CountFinishedQuest() => Quests.Count(static quest => quest.IsClaimable || quest.IsClaimed);

    public static int CountFinishedQuestButNotClaimed() => Quests.Count(static quest => quest.IsClaimable);

    /// <summary>Returns the tokens that a quest pays. An item of the event doubles them.</summary>
    public static int TokensFor(EventQuestData quest) => quest.rewardMoney * (Record.havex2Token ? 2 : 1);

    /// <summary>Pays a quest's tokens and its gold.</summary>
    public void Claim(EventQuestData quest)
    {
        if (!quest.IsClaimable)
            return;
        quest.status = EventQuestStatus.CLAIMED;
        QNofitication.instance.RemoveWaiting(NotifycationType.EventQuest);
        int tokens = TokensFor(quest);
        Game.Grant([new Reward(RewardKind.EventTokens, tokens), new Reward(RewardKind.Gold, quest.rewardGold)], Source);
        Game.CallQuestComplete();
        Game.trackingManager.OrNull()?.LogFBLazyEventQuestComplete((int)quest.questType, quest.objectId, tokens, CountFinishedQuest());
        Game.trackingManager.OrNull()?.LogFBWeeklyEventReceiveTokens(tokens, TrackingManager.TOKEN_RECEIVESOURCE.QUEST);
    }

    public static bool CanClaimBigReward() => CountFinishedQuest() >= NUM_QUEST_TO_CLAIM_GOLD && !Record.eventQuestClaimedBigReward;

    public void ClaimBigReward()
    {
        if (!CanClaimBigReward())
            return;
        Record.eventQuestClaimedBigReward = true;
        Game.Grant(new Reward(RewardKind.Gold, GOLD_FINISH_ALL_QUEST), Source);
        Game.trackingManager.OrNull()?.LogFBLazyEventQuestGetBigReward(GOLD_FINISH_ALL_QUEST, CountFinishedQuest());
        Game.trackingManager.OrNull()?.LogGA_SourceGold(GOLD_FINISH_ALL_QUEST, TrackingManager.GAGameLocation.EVENT);
    }

    public static DailyQuestAction GetQuestAction(EventQuestType questType) => DailyQuestManager.FindAvailableAction(questType switch
    {
        EventQuestType.Complete2EventQuest => DailyQuestAction.NONE,
        EventQuestType.GetGoldInCasino => DailyQuestAction.OPEN_CASINO,
        _ => DailyQuestAction.ENTER_ANY_MISSION,
    });

    public void ExecuteQuest(EventQuestData quest) => DailyQuestManager.Go(GetQuestAction(quest.questType));
}
