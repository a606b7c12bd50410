namespace GFramework;

// For games in a web page. Here these methods do nothing.
public static partial class Utils
{
    public static bool IsWebPlayer => false;

    public static void DownloadText(string text, string fileName) { }

    public static void DownloadImagePNG(byte[] picture, string fileName) { }

    public static void OpenBrowserPopup(string address) { }
}
