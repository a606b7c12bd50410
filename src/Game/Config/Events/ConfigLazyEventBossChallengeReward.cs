namespace QProject;

public sealed class ConfigLazyEventBossChallengeReward : GConfigDataTable<ConfigLazyEventBossChallengeRewardRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigLazyEventBossChallengeRewardRecord.RankId));

    public ConfigLazyEventBossChallengeRewardRecord? GetConfigById(ushort rankid) =>
        FindRecordByIndex(nameof(ConfigLazyEventBossChallengeRewardRecord.RankId), rankid);
}
