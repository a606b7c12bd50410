namespace QProject;

/// <summary>
/// Chances in percent that a crate contains a kind of reward. Two draws have to succeed, the
/// second one with the chance called "plus".
/// </summary>
public sealed class LazyEventDataPercentRewardTypeRecord
{
    [Unique] public int index;
    public int rewardId;
    public int percentDrop_freeUser, percentDrop_freeUser_plus;
    public int percentDrop_paidUser, percentDrop_paidUser_plus;
    public int percentDropBigWin_freeUser, percentDropBigWin_freeUser_plus;
    public int percentDropBigWin_paidUser, percentDropBigWin_paidUser_plus;
}
