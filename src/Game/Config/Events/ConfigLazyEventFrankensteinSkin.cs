namespace QProject;

/// <summary>The look of the zombies in the boss challenge.</summary>
public sealed class ConfigLazyEventFrankensteinSkin : GConfigDataTable<ConfigLazyEventFrankensteinSkinRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigLazyEventFrankensteinSkinRecord.ZombieId));

    public ConfigLazyEventFrankensteinSkinRecord? GetConfigById(int zombieId) =>
        FindRecordByIndex(nameof(ConfigLazyEventFrankensteinSkinRecord.ZombieId), zombieId);
}
