namespace QProject;

public sealed partial class ConfigTimingGiftItem
{
    public ConfigTGItemData? GetConfigByID(byte idItem) => FindRecordByIndex(nameof(ConfigTGItemData.idItem), idItem);

    public List<ConfigTGItemData> GetAllConfig() => records;
}
