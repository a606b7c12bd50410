namespace QProject;

/// <summary>What has to be done to win a battle.</summary>
public sealed class ConfigChallengeMissionRecord
{
    [Unique] public int ID;

    /// <summary>A ChallengeType.</summary>
    public byte challengetype;

    /// <summary>How many, or how many seconds.</summary>
    public int count;

    /// <summary>The kind of zombie that counts, a ZombieModel.</summary>
    public ushort zombie;

    /// <summary>Text id of the name of whom to protect.</summary>
    public int victimenameid;

    /// <summary>How the battle is lost besides: 1 when so many zombies escape, 2 after so many seconds.</summary>
    public int failedcondition, failedconditionparam;
}
