using System.Diagnostics.CodeAnalysis;

namespace QProject;

public sealed partial class ConfigManager
{
    ConfigQuest? _configQuest;
    ConfigQuestMission? _configQuestMission;
    ConfigQuestType? _configQuestType;
    ConfigDailyQuest[]? _configDailyQuest;
    ConfigDailyQuest? _configDailyQuest_NRU;
    ConfigEventQuest? _configEventQuest;
    ConfigAchievement? _configAchievement;
    ConfigRankIcon? _configRankIcon;
    ConfigABTestRankSystem? _configABTestRankSystem;

    public ConfigQuest configQuest => Load(ref _configQuest, "Config/Quest/ConfigQuest");

    /// <summary>The ranks.</summary>
    public ConfigQuestMission configQuestMission => Load(ref _configQuestMission, "Config/Quest/ConfigQuestMission");

    public ConfigQuestType configQuestType => Load(ref _configQuestType, "Config/Quest/ConfigQuestType");

    /// <summary>The daily quests, by <see cref="DailyQuestDifficulty"/>.</summary>
    public ConfigDailyQuest[] configDailyQuest
    {
        get
        {
            if (_configDailyQuest == null)
            {
                _configDailyQuest = new ConfigDailyQuest[4];
                Load(ref _configDailyQuest[0]!, "Config/Quest/ConfigDailyQuest_0Default");
                Load(ref _configDailyQuest[1]!, "Config/Quest/ConfigDailyQuest_1Easy");
                Load(ref _configDailyQuest[2]!, "Config/Quest/ConfigDailyQuest_2Normal");
                Load(ref _configDailyQuest[3]!, "Config/Quest/ConfigDailyQuest_3Hard");
            }
            return _configDailyQuest;
        }
    }

    [AllowNull]
    public ConfigEventQuest configEventQuest
    {
        get => Load(ref _configEventQuest, "DataEvents/ConfigEventQuest");
        set => _configEventQuest = value;
    }

    public ConfigAchievement configAchievement => Load(ref _configAchievement, "Config/ConfigAchievement");

    public ConfigRankIcon configRankIcon => Load(ref _configRankIcon, "Config/Rank/ConfigRankIcon");

    /// <summary>The ranks that unlock parts of the game.</summary>
    public ConfigABTestRankSystem configABTestRankSystem =>
        Load(ref _configABTestRankSystem, "Config/ConfigABTestRankSystem_4.12");
}
