using Morvane.Engine;

namespace QProject;

// What a social network and its pictures need, as far as it goes without the network itself.
public static partial class QUtil
{
    const int SharedWidth = 480;

    /// <summary>What every avatar's address has behind the player's id.</summary>
    const int AvatarEnding = 6;

    /// <summary>Servers know no desktop.</summary>
    public static string CurrentPlatformToString() => "ANDROID";

    public static string GetPictureURL(string facebookID, int? width = null, int? height = null, string? type = null) =>
        $"/{facebookID}/picture?g{Field("width", width)}{Field("height", height)}{Field("type", type)}&redirect=false";

    static string Field(string name, object? value) => value == null ? "" : $"&{name}={value}";

    /// <summary>The address in the answer to a question for a picture.</summary>
    public static string? DeserializePictureURLObject(object pictureObj) =>
        (string?)((Dictionary<string, object?>)((Dictionary<string, object?>)pictureObj)["data"]!).GetValueOrDefault("url");

    public static string ParseUniqueIdFromAvatarUrlFB(string url)
    {
        string path = url.Split('?')[0];
        string last = path[(path.LastIndexOf('/') + 1)..];
        return path.Contains('/') ? last[..Math.Max(0, last.Length - AvatarEnding)] : "unknown";
    }

    /// <summary>The height that keeps the screen's shape.</summary>
    public static int GetScreenHeightWithRatio(int targetWidth) => (int)(targetWidth / ((double)Device.ScreenSize.X / Device.ScreenSize.Y));

    /// <summary>Saves a small picture of this frame beside the saves. No app takes it from there.</summary>
    /// <param name="number">What the app would write below it.</param>
    public static IEnumerator<Wait> ShareScreenshotByNativeApp(int number)
    {
        yield return Wait.FrameEnd;
        string file = Path.Combine(Device.Folder, $"{Clock.LocalNow:yyyy-MM-dd-HHmmss}.png");
        if (Host.Current?.SavePicture(file, SharedWidth, GetScreenHeightWithRatio(SharedWidth)) == true)
            Log.Info(file);
        else
            Log.Warning("There is no window to take a picture of.");
    }
}
