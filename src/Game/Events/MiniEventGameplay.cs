namespace QProject;

/// <summary>The targets of a mini game.</summary>
public enum MiniEventGameplay { ShotTarget = 1, KillZombie, KillBalloon, ShotBullEye }
