namespace QProject;

/// <summary>Angles between which the turn button switches in a scene.</summary>
public sealed class SwitchDirectionConfig
{
    [Unique] public int IDMap;
    /// <summary>The left and the right angle, and between them the one that separates the two sides.</summary>
    public float L, M, R;
}
