namespace QProject;

/// <summary>Waiting times for free spins of the gift machine.</summary>
public sealed partial class ConfigTimingGiftFreeTime : GConfigDataTable<ConfigTGFreeTimeData>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigTGFreeTimeData.id));
}
