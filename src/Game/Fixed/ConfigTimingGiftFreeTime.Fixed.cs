namespace QProject;

public sealed partial class ConfigTimingGiftFreeTime
{
    public ConfigTGFreeTimeData? GetConfigByID(int id) => FindRecordByIndex(nameof(ConfigTGFreeTimeData.id), id);

    public List<ConfigTGFreeTimeData> GetAllConfig() => records;

    public int getCount() => count;

    /// <summary>Returns the time by index; the last one for higher indices.</summary>
    public int GetTimeToSpin(int index) => records[Math.Min(index, count - 1)].timeToSpin;
}
