namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigCombo
{
    public List<ConfigComboRecord> GetAll() => records;
}
