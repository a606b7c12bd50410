using Morvane.Engine;

namespace QProject;

/// <summary>A sound so many seconds after the beginning of the scene.</summary>
[PartOfComponent]
public sealed class CutSceneSound
{
    public EffectID soundid;
    public float time;
}
