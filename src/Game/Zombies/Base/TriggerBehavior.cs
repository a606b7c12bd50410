namespace QProject;

/// <summary>What ends a step of a script.</summary>
public enum TriggerBehavior { Time = 1, Behit = 2, ReachTarget = 3, HPZombie = 4, HPTarget = 5, PlayerShot = 6 }
