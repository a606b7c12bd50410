namespace QProject;

/// <summary>One of the live event's quests.</summary>
public sealed partial class EventQuestData : SavedQuestData<EventQuestType, EventQuestDifficulty, EventQuestStatus>
{
    /// <summary>Creates a quest from a row of the event's table. Its reward may grow with the player's rank.</summary>
    public static EventQuestData createEventQuestData(UserData player, int difficulty, EventQuestRecord row)
    {
        var quest = new EventQuestData
        {
            questType = (EventQuestType)row.questType,
            objectId = row.objId,
            difficulty = DifficultyOf(difficulty),
        };
        quest.UpdateQuest(player, row);
        return quest;
    }

    internal static EventQuestDifficulty DifficultyOf(int number) =>
        (EventQuestDifficulty)Math.Clamp(number, (int)EventQuestDifficulty.EASY, (int)EventQuestDifficulty.HARD);

    /// <summary>Updates requirements and reward from the table row.</summary>
    internal void UpdateQuest(UserData player, EventQuestRecord row)
    {
        int ranks = row.useRank != 0 ? player.level : 1;
        (descriptionId, counterObjective) = (row.descId, row.counter);
        (rewardMoney, rewardGold) = (row.moneyBonus + ranks * row.money, row.goldBonus + ranks * row.gold);
    }

    internal static EventQuestData From(int[] values) => new() { Values = values };

    public override bool IsClaimable => status == EventQuestStatus.DONE;

    public override bool IsClaimed => status == EventQuestStatus.CLAIMED;
}
