namespace QProject;

/// <summary>Keys for external services.</summary>
public sealed partial class ConfigKey : GConfigDataTable<KeyParam>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(KeyParam.paramId));
}
