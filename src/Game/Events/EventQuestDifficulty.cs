namespace QProject;

/// <summary>The table an event quest was drawn from.</summary>
public enum EventQuestDifficulty { DEFAULT = 0, EASY = 1, NORMAL = 2, HARD = 3, TOTAL = 4 }
