namespace QProject;

/// <summary>The prizes of the gift machine.</summary>
public sealed class ConfigTimingGiftItem : GConfigDataTable<ConfigTGItemData>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(ConfigTGItemData.idItem));

    public ConfigTGItemData? GetConfigByID(byte idItem) => FindRecordByIndex(nameof(ConfigTGItemData.idItem), idItem);

    public List<ConfigTGItemData> GetAllConfig() => records;

    public List<ConfigTGItemData> GetAllItemOfSpin(byte spinPanelID) =>
        records.FindAll(prize => prize.spinPanelID == spinPanelID);
}
