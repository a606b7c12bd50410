namespace QProject;

public sealed partial class ConfigCombo
{
    public List<ConfigComboRecord> GetAll() => records;
}
