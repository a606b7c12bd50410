namespace QProject;

/// <summary>Money as reports of purchases name it.</summary>
public enum DNAVirtualCurrency { NONE = 0, GOLD = 1, GAME_CASH = 2 }
