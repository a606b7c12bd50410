namespace QProject;

public sealed class ConfigLazyEventFrankensteinSkin : GConfigDataTable<ConfigLazyEventFrankensteinSkinRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigLazyEventFrankensteinSkinRecord.ZombieId));

    public ConfigLazyEventFrankensteinSkinRecord? GetConfigById(int zombieid) =>
        FindRecordByIndex(nameof(ConfigLazyEventFrankensteinSkinRecord.ZombieId), zombieid);
}
