namespace QProject;

// Callers outside the game rely on these names.
public enum DNATransactionType { PURCHASE = 0, SALE = 1, TRADE = 2 }
