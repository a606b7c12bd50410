namespace QProject;

/// <summary>The cause of a hit or death, as the animation tables number it.</summary>
public enum AnimSkill
{
    None = 0,
    Fire = 1,
    Ice = 2,
    Lightning = 3,
    /// <summary>A death while appearing, climbing or changing posture.</summary>
    SpecState = 4,
    FireMiniGrenade = 5,
    FireSpecal = 6,
    OnFire1 = 7,
    OnFire2 = 8,
    OnFire3 = 9,
    Butcher1 = 10,
    Butcher2 = 11,
}

static class AnimSkillExtensions
{
    /// <summary>Whether the cause is the flame thrower, which has its own hit and death animations.</summary>
    public static bool IsBurning(this AnimSkill skill) => skill is >= AnimSkill.OnFire1 and <= AnimSkill.OnFire3;
}
