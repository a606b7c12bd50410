namespace QProject;

public sealed partial class ConfigForm3GachaReward
{
    public List<ConfigForm3GachaRewardRecord> GetAllRecords() => records;
}
