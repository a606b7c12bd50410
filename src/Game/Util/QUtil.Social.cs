namespace QProject;

// Helpers for social networks that work without a connection to one.
public static partial class QUtil
{
    /// <summary>Number of characters that follow the player's id in the URL of an avatar.</summary>
    const int AvatarSuffixLength = 6;

    /// <summary>Always returns the mobile platform, because the servers do not know a desktop one.</summary>
    public static string CurrentPlatformToString() => "ANDROID";

    public static string ParseUniqueIdFromAvatarUrlFB(string url)
    {
        string path = url.Split('?')[0];
        string fileName = path[(path.LastIndexOf('/') + 1)..];
        return path.Contains('/') ? fileName[..Math.Max(0, fileName.Length - AvatarSuffixLength)] : "unknown";
    }
}
