namespace QProject;

/// <summary>Factors on zombie health in the boss challenge, one for each gun of the player.</summary>
public sealed class ConfigLazyEventBossChallengeBiasHealth : GConfigDataTable<ConfigLazyEventBossChallengeBiasHealthRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigLazyEventBossChallengeBiasHealthRecord.idItem));

    public ConfigLazyEventBossChallengeBiasHealthRecord? GetConfigById(int itemid) =>
        FindRecordByIndex(nameof(ConfigLazyEventBossChallengeBiasHealthRecord.idItem), itemid);
}
