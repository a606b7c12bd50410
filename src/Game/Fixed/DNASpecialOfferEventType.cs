namespace QProject;

// Callers outside the game rely on these names.
public enum DNASpecialOfferEventType { AUTO_GEN = 0, USER_BUY = 1 }
