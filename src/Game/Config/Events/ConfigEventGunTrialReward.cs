namespace QProject;

/// <summary>The rewards of the ranks of the crossbow trial.</summary>
public sealed class ConfigEventGunTrialReward : GConfigDataTable<ConfigEventGunTrialRewardsRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigEventGunTrialRewardsRecord.Id));

    public List<ConfigEventGunTrialRewardsRecord> GetRecordByRank(ushort rankId) =>
        records.FindAll(reward => reward.RankId == rankId);
}
