namespace QProject;

/// <summary>A reward of a rank of the crossbow trial.</summary>
public sealed class ConfigEventGunTrialRewardsRecord
{
    [Unique] public ushort Id;
    public ushort RankId;

    /// <summary>From 10000 on a coded reward: kind, thing and skin.</summary>
    public ushort RewardId;
    public int Number;
    public ushort percent;
}
