namespace QProject;

/// <summary>The same for the A/B-analytics service.</summary>
public enum DNABattleStatus { WIN = 0, LOSE = 1 }
