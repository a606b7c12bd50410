using Morvane.Engine;

namespace QProject;

/// <summary>What an event's quests pay, and the ways to where they are done.</summary>
public sealed partial class EventQuestManager
{
    const int MostQuestsForBigReward = 6;

    static List<EventQuestData> Quests => Game.userData.eventQuestData;

    public static int NUM_QUEST_TO_CLAIM_GOLD => Quests.Count == 0 ? MostQuestsForBigReward : Math.Min(Quests.Count, MostQuestsForBigReward);

    public static int CountFinishedQuest() => Quests.Count(static quest => quest.IsDone || quest.IsClaimed);

    public static int CountFinishedQuestButNotClaimed() => Quests.Count(static quest => quest.IsDone);

    /// <summary>Pays a quest's tokens, which an item of the event may double.</summary>
    public void Claim(EventQuestData quest)
    {
        if (!quest.IsDone)
            return;
        quest.status = EventQuestStatus.CLAIMED;
        int tokens = quest.rewardMoney * (Game.userData.havex2Token ? 2 : 1);
        Game.Give(new Reward(RewardKind.EventTokens, tokens), "event quest");
        Game.CallQuestComplete();
        Game.trackingManager.OrNull()?.LogFBLazyEventQuestComplete((int)quest.questType, quest.objectId, tokens, CountFinishedQuest());
        Game.trackingManager.OrNull()?.LogFBWeeklyEventReceiveTokens(tokens, TrackingManager.TOKEN_RECEIVESOURCE.QUEST);
    }

    public static DailyQuestAction GetQuestAction(EventQuestType questType) => DailyQuestManager.FindWay(questType switch
    {
        EventQuestType.Complete2EventQuest => DailyQuestAction.NONE,
        EventQuestType.GetGoldInCasino => DailyQuestAction.OPEN_CASINO,
        _ => DailyQuestAction.ENTER_ANY_MISSION,
    });

    public void ExecuteQuest(EventQuestData quest) => DailyQuestManager.Go(GetQuestAction(quest.questType));
}
