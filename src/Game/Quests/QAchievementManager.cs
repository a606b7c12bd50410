using Morvane.Engine;

namespace QProject;

/// <summary>Keeps the achievements.</summary>
public sealed partial class QAchievementManager : Component
{
    /// <summary>What has been done of each kind in this run.</summary>
    [Runtime] public Dictionary<AchievementType, int> counters = [];

    public void _Counter(AchievementType type, int count = 1) => counters[type] = counters.GetValueOrDefault(type) + count;

    public void Counter(AchievementType type, int amount = 1) => counters[type] = counters.GetValueOrDefault(type) + amount;

    /// <summary>Raises a count to a value that was reached at once.</summary>
    public void CheckProperty(AchievementType type, int value) => counters[type] = Math.Max(value, counters.GetValueOrDefault(type));

    /// <summary>The tier of a kind that the player works on.</summary>
    public AchievementRecord? GetCurrAchievementByType(AchievementType type) =>
        ConfigManager.instance.configAchievement.GetFirsttAchievementByType((int)type);
}
