namespace QProject;

/// <summary>What a mini game is played with.</summary>
public enum MiniEventGameplay { ShotTarget = 1, KillZombie, KillBalloon, ShotBullEye }
