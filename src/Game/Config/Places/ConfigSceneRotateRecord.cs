namespace QProject;

/// <summary>How far the view turns in a scene.</summary>
public sealed class ConfigSceneRotateRecord
{
    [Unique] public ushort IDScene;
    public float minX, maxX, minY, maxY, PlayerY;
}
