namespace QProject;

/// <summary>A challenge that wins pieces of a gun's skin.</summary>
public sealed class ConfigChallengeModeRecord
{
    [Unique] public int ID;
    public ushort gunid;
    public int battleid;

    /// <summary>What has to be done, by <see cref="ConfigChallengeMissionRecord.ID"/>.</summary>
    public ushort challengeid;

    /// <summary>The upgrade level that the gun needs.</summary>
    public byte star_easy, star_normal, star_hard, star_nightmare;

    /// <summary>Pieces won.</summary>
    public byte reward_easy, reward_normal, reward_hard, reward_nightmare;

    /// <summary>Added to the battle's factor on the zombies' health.</summary>
    public ushort healthbias_easy, healthbias_normal, healthbias_hard, healthbias_nightmare;
}
