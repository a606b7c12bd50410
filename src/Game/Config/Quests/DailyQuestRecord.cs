namespace QProject;

/// <summary>A quest for a day; its kind is a <see cref="DailyQuestType"/>.</summary>
public sealed class DailyQuestRecord : DrawnQuestRecord<ushort>;
