namespace QProject;

/// <summary>Angles between which the turn button switches in a scene.</summary>
public sealed class SwitchDirectionConfig
{
    [Unique] public int IDMap;
    public float L, M, R;
}
