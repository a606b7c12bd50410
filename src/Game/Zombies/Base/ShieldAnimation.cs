namespace QProject;

/// <summary>Animations of a shield, which match those of its carrier.</summary>
public enum ShieldAnimation { AnimIdle = 0, AnimMove = 1, AnimAttack = 2, AnimBehit = 3, AnimDead = 4 }
