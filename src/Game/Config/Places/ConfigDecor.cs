namespace QProject;

public sealed class ConfigDecor : GConfigDataTable<DecorRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(DecorRecord.decorID));

    public DecorRecord? GetIDDecor(int decorID) => FindRecordByIndex(nameof(DecorRecord.decorID), decorID);

    public List<DecorRecord> GetDecorByMapID(int mapID) => records.FindAll(decor => decor.mapID == mapID);
}
