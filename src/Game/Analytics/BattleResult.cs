namespace QProject;

/// <summary>How a mission ended, for analytics.</summary>
public enum BattleResult { WON = 0, LOST = 1, CANCELLED = 2 }
