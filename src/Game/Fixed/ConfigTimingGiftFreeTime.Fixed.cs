namespace QProject;

public sealed partial class ConfigTimingGiftFreeTime
{
    public ConfigTGFreeTimeData? GetConfigByID(int id) => FindRecordByIndex(nameof(ConfigTGFreeTimeData.id), id);

    public List<ConfigTGFreeTimeData> GetAllConfig() => records;

    public int getCount() => count;

    /// <summary>By place in the table; past its end the last one.</summary>
    public int GetTimeToSpin(int index) => records[Math.Min(index, count - 1)].timeToSpin;
}
