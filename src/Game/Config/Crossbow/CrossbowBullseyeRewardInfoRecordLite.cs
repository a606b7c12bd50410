namespace QProject;

/// <summary>A reward for a hit, and its amount.</summary>
public sealed record CrossbowBullseyeRewardInfoRecordLite(string Type, int Amount);
