namespace QProject;

/// <summary>How an item in a purchase report is usually obtained.</summary>
public enum DNAItemPackageRewardType { GRIND = 0, PREMIUM = 1, PREMIUM_GRIND = 2 }
