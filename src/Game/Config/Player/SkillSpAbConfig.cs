namespace QProject;

/// <summary>What a node of the ability tree adds at one level. Also used for the total of a branch.</summary>
public sealed class SkillSpAbConfig
{
    [Unique] public byte skillId;

    /// <summary>In tree 1 the branch is a <see cref="Skill_Type"/>.</summary>
    public byte tree, branch, leaf, level;
    public int totalDam;

    /// <summary>Radius in metres in which the ability finds zombies.</summary>
    public ushort areaOfEffect;

    /// <summary>Number of zombies that lightning hits.</summary>
    public byte numChain;

    /// <summary>Duration in seconds.</summary>
    public byte timeAlive;
    public byte damPerSecond;

    /// <summary>For lightning: speed of the zombies that were hit, in percent.</summary>
    public byte specialEff;

    /// <summary>Added to the player's health.</summary>
    public ushort HP;
    [Blank(0)] public int isDefault;
    public string des;
}
