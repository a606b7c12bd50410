namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigForm3GachaReward
{
    public List<ConfigForm3GachaRewardRecord> GetAllRecords() => records;
}
