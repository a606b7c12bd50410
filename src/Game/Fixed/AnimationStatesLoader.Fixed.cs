namespace QProject;

public sealed partial class AnimationStatesLoader
{
    public int globalSateIdx = globalSateIdx;
}
