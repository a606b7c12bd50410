namespace QProject;

/// <summary>A challenge that is rewarded with pieces of a gun's skin.</summary>
public sealed class ConfigChallengeModeRecord
{
    [Unique] public int ID;
    public ushort gunid;
    public int battleid;

    /// <summary>The goal, by <see cref="ConfigChallengeMissionRecord.ID"/>.</summary>
    public ushort challengeid;

    /// <summary>Required upgrade level of the gun, by difficulty.</summary>
    public byte star_easy, star_normal, star_hard, star_nightmare;

    /// <summary>Number of pieces won, by difficulty.</summary>
    public byte reward_easy, reward_normal, reward_hard, reward_nightmare;

    /// <summary>Added to the battle's factor on the zombies' health.</summary>
    public ushort healthbias_easy, healthbias_normal, healthbias_hard, healthbias_nightmare;
}
