namespace QProject;

public sealed class ConfigForm3GachaBox : GConfigDataTable<ConfigForm3GachaBoxRecord>
{
    public ConfigForm3GachaBoxRecord? GetBoxByType(int type) => records.Find(box => box.BoxType == type);
}
