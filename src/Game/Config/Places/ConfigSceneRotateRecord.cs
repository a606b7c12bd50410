namespace QProject;

/// <summary>Limits of the view in a scene.</summary>
public sealed class ConfigSceneRotateRecord
{
    [Unique] public ushort IDScene;
    public float minX, maxX, minY, maxY, PlayerY;
}
