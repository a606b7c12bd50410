namespace QProject;

/// <summary>Types of crates that can be opened after some time.</summary>
public sealed class ConfigLootBox : GConfigDataTable<ConfigLootBoxRecord>
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<byte>(nameof(ConfigLootBoxRecord.Type));
        ForEachRow(box => box.ParseData());
    }

    public ConfigLootBoxRecord? GetConfigById(byte boxId) => FindRecordByIndex(nameof(ConfigLootBoxRecord.Type), boxId);
}
