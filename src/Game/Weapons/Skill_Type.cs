namespace QProject;

/// <summary>The player's abilities, and the fires that behave like one.</summary>
public enum Skill_Type
{
    None = 0,
    Fire = 1,
    Ice = 2,
    Lightning = 3,
    /// <summary>A fuel tank in the scene.</summary>
    FireEnvir = 4,
    FireMiniGrenade = 5,
    /// <summary>The explosion of a boss.</summary>
    FireSpecal = 6,
    OnFire1 = 7,
    OnFire2 = 8,
    OnFire3 = 9,
}
