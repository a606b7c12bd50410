namespace QProject;

/// <summary>A possible amount of a reward from a crate, and its chances in percent.</summary>
public sealed class LazyEventDataPercentRewardValueRecord
{
    [Unique] public int index;
    public int rewardId;
    public int pctDropNormal4FreeUser, pctDropNormal4PaidUser, valueDropNormal;
    public int pctDropBigWin4FreeUser, pctDropBigWin4PaidUser, valueDropBigWin;
}
