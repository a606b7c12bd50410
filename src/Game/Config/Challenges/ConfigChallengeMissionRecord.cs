namespace QProject;

/// <summary>The goal of a battle.</summary>
public sealed class ConfigChallengeMissionRecord
{
    [Unique] public int ID;

    /// <summary>A ChallengeType.</summary>
    public byte challengetype;

    /// <summary>Required number of kills, or of seconds.</summary>
    public int count;

    /// <summary>The kind of zombie that counts, a ZombieModel.</summary>
    public ushort zombie;

    /// <summary>Text id of the name of the victim to protect.</summary>
    public int victimenameid;

    /// <summary>
    /// An additional way to lose, a <see cref="ChallengeFailedCondtion"/>, and its parameter. With 1, the parameter is the
    /// number of zombies that have to escape. 2 is not implemented.
    /// </summary>
    public int failedcondition, failedconditionparam;
}
