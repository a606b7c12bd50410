namespace QProject;

/// <summary>The ranks of the boss challenge and their rewards, sorted by score.</summary>
public sealed class ConfigLazyEventBossChallengeReward : GConfigDataTable<ConfigLazyEventBossChallengeRewardRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigLazyEventBossChallengeRewardRecord.RankId));

    public ConfigLazyEventBossChallengeRewardRecord? GetConfigById(ushort rankid) =>
        FindRecordByIndex(nameof(ConfigLazyEventBossChallengeRewardRecord.RankId), rankid);
}
