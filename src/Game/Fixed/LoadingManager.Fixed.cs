namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class LoadingManager
{
    public void ResetLoading() => step = Idle;
}
