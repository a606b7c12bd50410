namespace QProject;

/// <summary>The player's account at a game service. A desktop has none: signing in always fails, and the game goes on.</summary>
public sealed class GPGSManager
{
    public bool isSignedIn() => false;

    public void SignIn(Action<GPGSResult> callback) => callback(GPGSResult.FAILED);

    public string? GetUserID() => null;
}
