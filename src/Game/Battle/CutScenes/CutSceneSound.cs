using Morvane.Engine;

namespace QProject;

/// <summary>A sound, and its time in seconds after the start of the scene.</summary>
[PartOfComponent]
public sealed class CutSceneSound
{
    public EffectID soundid;
    public float time;
}
