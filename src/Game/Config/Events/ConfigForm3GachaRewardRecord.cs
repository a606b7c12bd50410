namespace QProject;

/// <summary>A possible reward in a crate of the crossbow trial.</summary>
public sealed class ConfigForm3GachaRewardRecord
{
    [Unique] public int id;
    public int boxid;

    /// <summary>
    /// The way of opening, a <see cref="MiniEventGachaOpenType"/>, and the number of the opening in that way, from 1.
    /// </summary>
    public int opentype, opentime;

    /// <summary>
    /// As <see cref="ConfigLazyEvent2RewardsRecord.RewardId"/>, such as 0 for cash or 400 for pieces of the gun.
    /// </summary>
    public int rewardid;
    public int min, max;

    /// <summary>Chance in percent.</summary>
    public int rate;
}
