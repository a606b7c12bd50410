namespace QProject;

/// <summary>What a node of the ability tree gives at one of its levels. The same type holds the sums over a branch.</summary>
public sealed class SkillSpAbConfig
{
    [Unique] public byte skillId;

    /// <summary>In tree 1 the branch is a <see cref="Skill_Type"/>.</summary>
    public byte tree, branch, leaf, level;
    public int totalDam;

    /// <summary>Metres within which the ability finds zombies.</summary>
    public ushort areaOfEffect;

    /// <summary>How many zombies lightning jumps to.</summary>
    public byte numChain;

    /// <summary>Seconds that it lasts.</summary>
    public byte timeAlive;
    public byte damPerSecond;

    /// <summary>For lightning: the speed at which the struck move, in percent.</summary>
    public byte specialEff;

    /// <summary>Added to the player's health.</summary>
    public ushort HP;
    [Blank(0)] public int isDefault;
    public string des;
}
