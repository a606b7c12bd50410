namespace QProject;

/// <summary>A thing that a hit drops, and how much of it.</summary>
public sealed record CrossbowBullseyeRewardInfoRecordLite(string Type, int Amount);
