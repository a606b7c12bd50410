namespace QProject;

public enum DNASpecialOfferEventType { AUTO_GEN = 0, USER_BUY = 1 }
