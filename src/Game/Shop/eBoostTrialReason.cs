namespace QProject;

/// <summary>Why a boost was lent for a limited time.</summary>
public enum eBoostTrialReason { EndlessReward = 1, BoostTrial = 2 }
