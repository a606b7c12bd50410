namespace QProject;

/// <summary>Conditions that lose a battle, besides the player's death.</summary>
public enum ChallengeFailedCondtion { None = 0, ZombieEscape = 1, TimeExpired = 2 }
