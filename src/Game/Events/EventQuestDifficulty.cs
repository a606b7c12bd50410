namespace QProject;

/// <summary>Difficulty of an event quest, by its position in the table.</summary>
public enum EventQuestDifficulty { DEFAULT = 0, EASY = 1, NORMAL = 2, HARD = 3, TOTAL = 4 }
