namespace QProject;

/// <summary>The two crates of an event: the normal one, then the epic one.</summary>
public sealed class ConfigLazyEventCtrler : GConfigDataTable<LazyEventDataCrtlerRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(LazyEventDataCrtlerRecord.index));

    public LazyEventDataCrtlerRecord? GetRecordByIndex(int index) =>
        FindRecordByIndex(nameof(LazyEventDataCrtlerRecord.index), index);
}
