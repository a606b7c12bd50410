namespace QProject;

// Helpers for social networks that work without a connection to one.
public static partial class QUtil
{
    /// <summary>Number of characters that follow the player's id in the URL of an avatar.</summary>
    const int AvatarEnding = 6;

    /// <summary>Always returns the mobile platform, because the servers do not know a desktop one.</summary>
    public static string CurrentPlatformToString() => "ANDROID";

    public static string ParseUniqueIdFromAvatarUrlFB(string url)
    {
        string path = url.Split('?')[0];
        string last = path[(path.LastIndexOf('/') + 1)..];
        return path.Contains('/') ? last[..Math.Max(0, last.Length - AvatarEnding)] : "unknown";
    }
}
