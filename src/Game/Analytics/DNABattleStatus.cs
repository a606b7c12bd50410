namespace QProject;

/// <summary>How a battle ended, as the A/B-analytics service knows it.</summary>
public enum DNABattleStatus { WIN = 0, LOSE = 1 }
