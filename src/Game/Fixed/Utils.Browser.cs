namespace GFramework;

// For a game inside a web page, which this one is not.
public static partial class Utils
{
    public static bool IsWebPlayer => false;

    public static void DownloadText(string text, string fileName) { }

    public static void DownloadImagePNG(byte[] picture, string fileName) { }

    public static void OpenBrowserPopup(string address) { }
}
