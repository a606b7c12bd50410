namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class AnimationStatesLoader
{
    public int globalSateIdx = globalSateIdx;
}
