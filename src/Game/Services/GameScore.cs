namespace QProject;

/// <summary>A result on a board of the game service, and the day on which it was reached.</summary>
public sealed record GameScore(long Score, string Day);
