namespace QProject;

/// <summary>The rewards of the ranks of an event.</summary>
public sealed class ConfigLazyEvent2Reward : GConfigDataTable<ConfigLazyEvent2RewardsRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigLazyEvent2RewardsRecord.Id));

    public List<ConfigLazyEvent2RewardsRecord> GetRecordByRank(ushort RandId) =>
        records.FindAll(reward => reward.RankId == RandId);
}
