namespace QProject;

public sealed class ConfigLazyEventBossChallengeBiasHealth : GConfigDataTable<ConfigLazyEventBossChallengeBiasHealthRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigLazyEventBossChallengeBiasHealthRecord.idItem));

    public ConfigLazyEventBossChallengeBiasHealthRecord? GetConfigById(int itemid) =>
        FindRecordByIndex(nameof(ConfigLazyEventBossChallengeBiasHealthRecord.idItem), itemid);
}
