namespace QProject;

/// <summary>How a thing in a report of a purchase is usually come by.</summary>
public enum DNAItemPackageRewardType { GRIND = 0, PREMIUM = 1, PREMIUM_GRIND = 2 }
