namespace QProject;

public sealed class ConfigLazyEventZombieSkin : GConfigDataTable<ConfigLazyEventZombieSkinRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigLazyEventZombieSkinRecord.ZombieId));

    public ConfigLazyEventZombieSkinRecord? GetConfigById(ushort zombieid) =>
        FindRecordByIndex(nameof(ConfigLazyEventZombieSkinRecord.ZombieId), zombieid);
}
