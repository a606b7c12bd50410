namespace QProject;

public sealed partial class LoadingManager
{
    public void ResetLoading() => step = Idle;
}
