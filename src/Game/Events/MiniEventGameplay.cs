namespace QProject;

/// <summary>What a mini event is played with.</summary>
public enum MiniEventGameplay { ShotTarget = 1, KillZombie, KillBalloon, ShotBullEye }
