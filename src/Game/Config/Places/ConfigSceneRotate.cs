namespace QProject;

public sealed partial class ConfigSceneRotate : GConfigDataTable<ConfigSceneRotateRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigSceneRotateRecord.IDScene));
}
