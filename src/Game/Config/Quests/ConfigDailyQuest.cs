namespace QProject;

public sealed class ConfigDailyQuest : DrawnQuestTable<DailyQuestRecord, ushort>;
