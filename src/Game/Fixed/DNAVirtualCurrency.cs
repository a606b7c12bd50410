namespace QProject;

/// <summary>Currencies in reports of purchases.</summary>
public enum DNAVirtualCurrency { NONE = 0, GOLD = 1, GAME_CASH = 2 }
