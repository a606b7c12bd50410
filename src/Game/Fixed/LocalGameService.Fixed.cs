namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class LocalGameService
{
    public string UserName => Environment.UserName;
}
