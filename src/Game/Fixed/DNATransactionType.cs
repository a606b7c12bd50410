namespace QProject;

public enum DNATransactionType { PURCHASE = 0, SALE = 1, TRADE = 2 }
