namespace QProject;

public sealed partial class ConfigLazyEventCtrler
{
    public LazyEventDataCrtlerRecord? GetRecordByIndex(int index) =>
        FindRecordByIndex(nameof(LazyEventDataCrtlerRecord.index), index);
}
