namespace QProject;

/// <summary>The prizes of the gift machine.</summary>
public sealed partial class ConfigTimingGiftItem : GConfigDataTable<ConfigTGItemData>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(ConfigTGItemData.idItem));

    public List<ConfigTGItemData> GetAllItemOfSpin(byte spinPanelID) =>
        records.FindAll(prize => prize.spinPanelID == spinPanelID);
}
