namespace QProject;

/// <summary>Possible rewards in the crates of the crossbow trial.</summary>
public sealed partial class ConfigForm3GachaReward : GConfigDataTable<ConfigForm3GachaRewardRecord>
{
    const int GunPiecesRewardId = 400;

    /// <summary>Returns the minimum and maximum number of gun pieces in a crate.</summary>
    public void GetMinMaxPartReward(int boxId, out int min, out int max)
    {
        (min, max) = (int.MaxValue, int.MinValue);
        foreach (var reward in records)
            if (reward.boxid == boxId && reward.rewardid == GunPiecesRewardId)
                (min, max) = (Math.Min(min, reward.min), Math.Max(max, reward.max));
    }

    /// <summary>
    /// Returns the possible rewards of an opening: the rows for exactly this opening, and for every other reward
    /// the row with the highest opening number.
    /// </summary>
    public List<ConfigForm3GachaRewardRecord> GetRewardList(int boxid, int opentype, int opentime)
    {
        var rows = records.FindAll(reward => reward.boxid == boxid && reward.opentype == opentype);
        var exactRows = rows.FindAll(reward => reward.opentime == opentime);
        return
        [
            .. exactRows,
            .. rows.Where(reward => !exactRows.Exists(other => other.rewardid == reward.rewardid))
                .GroupBy(reward => reward.rewardid).Select(group => group.MaxBy(reward => reward.opentime)!),
        ];
    }
}
