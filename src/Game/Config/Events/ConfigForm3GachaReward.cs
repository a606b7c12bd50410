namespace QProject;

public sealed partial class ConfigForm3GachaReward : GConfigDataTable<ConfigForm3GachaRewardRecord>
{
    const int Pieces = 400;

    /// <summary>The fewest and the most pieces of the gun in a crate.</summary>
    public void GetMinMaxPartReward(int boxid, out int min, out int max)
    {
        (min, max) = (int.MaxValue, int.MinValue);
        foreach (var reward in records)
            if (reward.boxid == boxid && reward.rewardid == Pieces)
                (min, max) = (Math.Min(min, reward.min), Math.Max(max, reward.max));
    }

    /// <summary>
    /// What an opening may pay: the rows written for it, and for every other reward the row of its latest opening.
    /// </summary>
    public List<ConfigForm3GachaRewardRecord> GetRewardList(int boxid, int opentype, int opentime)
    {
        var rows = records.FindAll(reward => reward.boxid == boxid && reward.opentype == opentype);
        var written = rows.FindAll(reward => reward.opentime == opentime);
        return
        [
            .. written,
            .. rows.Where(reward => !written.Exists(other => other.rewardid == reward.rewardid))
                .GroupBy(reward => reward.rewardid).Select(same => same.MaxBy(reward => reward.opentime)!),
        ];
    }
}
