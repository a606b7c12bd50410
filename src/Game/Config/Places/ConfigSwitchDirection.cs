namespace QProject;

/// <summary>Angles between which the turn button switches in each scene.</summary>
public sealed partial class ConfigSwitchDirection : GConfigDataTable<SwitchDirectionConfig>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(SwitchDirectionConfig.IDMap));
}
