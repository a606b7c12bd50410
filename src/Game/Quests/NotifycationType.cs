namespace QProject;

/// <summary>What a notification is about.</summary>
public enum NotifycationType { Quest = 0, DailyQuest = 1, Achievement = 2, EventQuest = 3 }
