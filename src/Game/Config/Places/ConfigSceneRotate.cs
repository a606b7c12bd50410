namespace QProject;

/// <summary>Limits of the view in each scene.</summary>
public sealed partial class ConfigSceneRotate : GConfigDataTable<ConfigSceneRotateRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigSceneRotateRecord.IDScene));
}
