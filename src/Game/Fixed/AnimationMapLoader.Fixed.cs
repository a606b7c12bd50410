namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class AnimationMapLoader
{
    public int globalSateIdx = globalSateIdx;
}
