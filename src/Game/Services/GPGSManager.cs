namespace QProject;

/// <summary>The player's account at a game service. A desktop has none: signing in always fails, and the game goes on.</summary>
public sealed class GPGSManager
{
    public bool isSignedIn() => false;

    public void SignIn(Action<GPGSResult> callback) => callback(GPGSResult.FAILED);

    public string? GetUserID() => null;

    public GPGSAchievement? GetAchievement(string achId) => null;

    public void IncrementAchievement(string achId, int steps, Action<GPGSResult> callback) { }

    /// <summary>Reports it as whole.</summary>
    public void UnlockAchievement(string achId, Action<GPGSResult> callback) { }

    /// <summary>Unlocks it at once, whatever is counted there.</summary>
    public void UnlockAchievement2(string achId, Action<GPGSResult> callback) { }
}
