namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class AnimationConditions
{
    public void UnLoad() => animConditions.Clear();
}
