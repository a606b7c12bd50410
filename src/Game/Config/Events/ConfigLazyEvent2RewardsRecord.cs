namespace QProject;

/// <summary>A reward of an event rank.</summary>
public sealed class ConfigLazyEvent2RewardsRecord
{
    [Unique] public ushort Id;

    /// <summary>The rank, by <see cref="ConfigLazyEvent2ItemRequiredRecord.RandId"/>.</summary>
    public ushort RankId;

    /// <summary>
    /// A <see cref="LazyEventRewardEnum"/>, or from 10000 on a code for <see cref="LazyEventController.GetRewardDetail"/>.
    /// </summary>
    public ushort RewardId;
    public int Number;
}
