namespace QProject;

/// <summary>The two crates of an event: the normal one, then the epic one.</summary>
public sealed partial class ConfigLazyEventCtrler : GConfigDataTable<LazyEventDataCrtlerRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(LazyEventDataCrtlerRecord.index));
}
