namespace QProject;

/// <summary>The state of a boss's armour.</summary>
public enum eBossState
{
    HaveArmor = 0,
    /// <summary>The armour has just broken.</summary>
    NoneArmor = 1,
    RegenArmor = 2,
    /// <summary>Broken for good, or until the boss approaches again.</summary>
    None = 3,
}
