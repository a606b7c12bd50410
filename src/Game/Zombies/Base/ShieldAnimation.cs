namespace QProject;

/// <summary>What a carried shield does along with its bearer.</summary>
public enum ShieldAnimation { AnimIdle = 0, AnimMove = 1, AnimAttack = 2, AnimBehit = 3, AnimDead = 4 }
