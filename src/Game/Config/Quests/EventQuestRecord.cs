namespace QProject;

/// <summary>A quest of a live event; its kind is an <see cref="EventQuestType"/>.</summary>
public sealed class EventQuestRecord : DrawnQuestRecord<int>;
