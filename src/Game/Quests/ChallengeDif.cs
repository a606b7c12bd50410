namespace QProject;

/// <summary>How hard a challenge is played.</summary>
public enum ChallengeDif { Easy = 1, Normal = 2, Hard = 3, NightMare = 4 }
