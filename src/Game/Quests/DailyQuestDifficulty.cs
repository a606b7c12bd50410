namespace QProject;

/// <summary>The table that a daily quest was drawn from.</summary>
public enum DailyQuestDifficulty { DEFAULT = 0, EASY = 1, NORMAL = 2, HARD = 3, TOTAL = 4 }
