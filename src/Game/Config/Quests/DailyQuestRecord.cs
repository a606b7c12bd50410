namespace QProject;

/// <summary>A daily quest. Its type is a <see cref="DailyQuestType"/>.</summary>
public sealed class DailyQuestRecord : DrawnQuestRecord<ushort>;
