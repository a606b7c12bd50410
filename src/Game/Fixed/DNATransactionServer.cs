namespace QProject;

/// <summary>The store that checks a receipt.</summary>
public enum DNATransactionServer { NONE = 0, AMAZON = 1, APPLE = 2, GOOGLE = 3, VALVE = 4 }
