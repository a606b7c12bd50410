namespace QProject;

public sealed partial class ConfigForm3GachaBox
{
    public ConfigForm3GachaBoxRecord? GetBoxByType(int type) => records.Find(box => box.BoxType == type);
}
