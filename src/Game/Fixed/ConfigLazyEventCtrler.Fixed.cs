namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigLazyEventCtrler
{
    public LazyEventDataCrtlerRecord? GetRecordByIndex(int index) =>
        FindRecordByIndex(nameof(LazyEventDataCrtlerRecord.index), index);
}
