namespace QProject;

/// <summary>One of today's quests.</summary>
public sealed partial class DailyQuestData : SavedQuestData<DailyQuestType, DailyQuestDifficulty, DailyQuestStatus>
{
    /// <summary>Below this balance version, quests with a cash bonus pay at least <see cref="OldMinBonus"/>.</summary>
    const int FirstVersionWithTableBonus = 8;
    const int OldMinBonus = 5000;

    /// <summary>Creates a quest from a table row. Its reward may grow with the player's rank.</summary>
    public static DailyQuestData createDailyQuestData(UserData userDT, int difficulty, DailyQuestRecord questConfig)
    {
        int ranks = questConfig.useRank != 0 ? userDT.level : 1;
        int bonus = userDT.newUserVersion < FirstVersionWithTableBonus && questConfig.moneyBonus is > 0 and <= OldMinBonus
            ? OldMinBonus
            : questConfig.moneyBonus;
        return new DailyQuestData
        {
            questType = (DailyQuestType)questConfig.questType,
            descriptionId = questConfig.descId,
            objectId = questConfig.objId,
            counterObjective = questConfig.counter,
            rewardMoney = bonus + ranks * questConfig.money,
            rewardGold = questConfig.goldBonus + ranks * questConfig.gold,
            difficulty = (DailyQuestDifficulty)Math.Max(difficulty, (int)DailyQuestDifficulty.EASY),
        };
    }

    internal static DailyQuestData From(int[] values) => new() { Values = values };

    public override bool IsClaimable => status == DailyQuestStatus.DONE;

    public override bool IsClaimed => status == DailyQuestStatus.CLAIMED;
}
