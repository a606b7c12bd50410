namespace QProject;

/// <summary>The result of a battle, in the terms of the A/B analytics service.</summary>
public enum DNABattleStatus { WIN = 0, LOSE = 1 }
