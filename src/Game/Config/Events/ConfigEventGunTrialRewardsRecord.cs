namespace QProject;

/// <summary>A reward of a rank of the crossbow trial.</summary>
public sealed class ConfigEventGunTrialRewardsRecord
{
    [Unique] public ushort Id;
    public ushort RankId;

    /// <summary>
    /// A <see cref="LazyEventRewardEnum"/>, or from 10000 on a code for <see cref="LazyEventController.GetRewardDetail"/>.
    /// </summary>
    public ushort RewardId;
    public int Number;
    public ushort percent;
}
