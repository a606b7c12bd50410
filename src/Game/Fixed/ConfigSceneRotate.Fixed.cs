namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigSceneRotate
{
    public ConfigSceneRotateRecord? GetConfigSceneRotateRecordByIDScene(ushort IDScene) =>
        FindRecordByIndex(nameof(ConfigSceneRotateRecord.IDScene), IDScene);
}
