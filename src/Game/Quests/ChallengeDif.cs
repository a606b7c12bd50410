namespace QProject;

/// <summary>Difficulty of a challenge.</summary>
public enum ChallengeDif { Easy = 1, Normal = 2, Hard = 3, NightMare = 4 }
