namespace QProject;

/// <summary>Something that a crate of the crossbow trial may hold.</summary>
public sealed class ConfigForm3GachaRewardRecord
{
    [Unique] public int id;
    public int boxid;

    /// <summary>The way of opening for which the reward is, and the number of the opening by that way.</summary>
    public int opentype, opentime;

    /// <summary>0 cash, 400 pieces of the gun, else a coded reward.</summary>
    public int rewardid;
    public int min, max;

    /// <summary>Chance in percent.</summary>
    public int rate;
}
