namespace QProject;

public sealed partial class AnimationMapLoader
{
    public int globalSateIdx = globalSateIdx;
}
