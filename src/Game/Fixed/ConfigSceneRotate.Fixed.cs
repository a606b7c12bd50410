namespace QProject;

public sealed partial class ConfigSceneRotate
{
    public ConfigSceneRotateRecord? GetConfigSceneRotateRecordByIDScene(ushort IDScene) =>
        FindRecordByIndex(nameof(ConfigSceneRotateRecord.IDScene), IDScene);
}
