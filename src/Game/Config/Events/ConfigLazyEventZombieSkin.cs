namespace QProject;

public sealed partial class ConfigLazyEventZombieSkin : GConfigDataTable<ConfigLazyEventZombieSkinRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigLazyEventZombieSkinRecord.ZombieId));
}
