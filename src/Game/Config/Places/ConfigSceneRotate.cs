namespace QProject;

public sealed class ConfigSceneRotate : GConfigDataTable<ConfigSceneRotateRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigSceneRotateRecord.IDScene));

    public ConfigSceneRotateRecord? GetConfigSceneRotateRecordByIDScene(ushort IDScene) =>
        FindRecordByIndex(nameof(ConfigSceneRotateRecord.IDScene), IDScene);
}
