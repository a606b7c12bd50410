namespace QProject;

/// <summary>How a boss's armour is.</summary>
public enum eBossState
{
    HaveArmor = 0,
    /// <summary>The armour has just broken.</summary>
    NoneArmor = 1,
    RegenArmor = 2,
    /// <summary>Broken for good, or until the boss begins anew.</summary>
    None = 3,
}
