namespace QProject;

public sealed partial class AnimationConditions
{
    public void UnLoad() => animConditions.Clear();
}
