namespace QProject;

/// <summary>Whether a crate drops a kind of reward: two draws must pass, the second against the chance called plus.</summary>
public sealed class LazyEventDataPercentRewardTypeRecord
{
    [Unique] public int index;
    public int rewardId;
    public int percentDrop_freeUser, percentDrop_freeUser_plus;
    public int percentDrop_paidUser, percentDrop_paidUser_plus;
    public int percentDropBigWin_freeUser, percentDropBigWin_freeUser_plus;
    public int percentDropBigWin_paidUser, percentDropBigWin_paidUser_plus;
}
