namespace QProject;

/// <summary>Decorations of scenes during an event.</summary>
public sealed partial class ConfigDecor : GConfigDataTable<DecorRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(DecorRecord.decorID));

    public List<DecorRecord> GetDecorByMapID(int mapID) => records.FindAll(decor => decor.mapID == mapID);
}
