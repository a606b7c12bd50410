namespace QProject;

/// <summary>A score on a leaderboard of the game service, and the day on which it was reached.</summary>
public sealed record GameScore(long Score, string Day);
