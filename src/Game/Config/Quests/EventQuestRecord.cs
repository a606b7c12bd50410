namespace QProject;

/// <summary>A quest of a live event. Its type is an <see cref="EventQuestType"/>.</summary>
public sealed class EventQuestRecord : DrawnQuestRecord<int>;
