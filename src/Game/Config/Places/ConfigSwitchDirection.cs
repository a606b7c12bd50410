namespace QProject;

public sealed partial class ConfigSwitchDirection : GConfigDataTable<SwitchDirectionConfig>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(SwitchDirectionConfig.IDMap));
}
