using QProject;

namespace Morvane.Game.Tests.Quests;

/// <summary>
/// Fills the player's record with a quest, a daily quest and an achievement for each
/// kind of action. None of them can be completed.
/// </summary>
static class QuestCounters
{
    const int Unreachable = int.MaxValue;

    static UserData Record => QSystem.instance.userData;

    public static void Reset()
    {
        QSystem.instance.isMaxRank = false;
        Record.level = 10;
        Record.questMissionData = Enum.GetValues<QuestType>().Select(static type => (int)type)
            .ToDictionary(static type => type, static type => QuestData.createQuestData(type, type, Unreachable, 0, 0, -1, 0, false, 0));
        Record.dailyQuestData = [.. Enum.GetValues<DailyQuestType>().Select(static type =>
            DailyQuestData.createDailyQuestData((int)type, 0, 0, Unreachable, 0, 0, 0, 1, 1, 0))];
        Record.listAchievedId = [];
        Record.currAchievementActive = [];
        Record.currAchievementData = Enum.GetValues<AchievementType>().ToDictionary(static type => type, static _ => 0);
    }

    /// <summary>
    /// Returns the types that have counted an action since <see cref="Reset"/>: rank quests, daily quests and
    /// achievements, each in the order of their enum.
    /// </summary>
    public static string Read() => string.Join(" | ",
        JoinNames(Record.questMissionData!.Values.Where(static quest => quest.currCounter != 0).Select(static quest => quest.questType)),
        JoinNames(Record.dailyQuestData.Where(static quest => quest.curCounter != 0).Select(static quest => quest.questType)),
        JoinNames(Record.currAchievementData!.Where(static count => count.Value != 0).Select(static count => count.Key)));

    static string JoinNames<T>(IEnumerable<T> types) where T : struct, Enum => string.Join(' ', types.Order());
}
