namespace QProject;

/// <summary>The look of each kind of zombie during an event.</summary>
public sealed partial class ConfigLazyEventZombieSkin : GConfigDataTable<ConfigLazyEventZombieSkinRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigLazyEventZombieSkinRecord.ZombieId));
}
