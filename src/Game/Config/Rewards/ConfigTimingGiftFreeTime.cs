namespace QProject;

public sealed partial class ConfigTimingGiftFreeTime : GConfigDataTable<ConfigTGFreeTimeData>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigTGFreeTimeData.id));
}
