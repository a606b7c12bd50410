namespace QProject;

// What a social network and its pictures need, as far as it goes without the network itself.
public static partial class QUtil
{
    /// <summary>What every avatar's address has behind the player's id.</summary>
    const int AvatarEnding = 6;

    /// <summary>Servers know no desktop.</summary>
    public static string CurrentPlatformToString() => "ANDROID";

    public static string ParseUniqueIdFromAvatarUrlFB(string url)
    {
        string path = url.Split('?')[0];
        string last = path[(path.LastIndexOf('/') + 1)..];
        return path.Contains('/') ? last[..Math.Max(0, last.Length - AvatarEnding)] : "unknown";
    }
}
