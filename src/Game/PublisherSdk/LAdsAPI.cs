namespace QProject;

/// <summary>The publisher's clips. None are attached yet: every request fails.</summary>
public static partial class LAdsAPI
{
    public static void InitSDK() { }

    /// <param name="callback">Hears once whether a clip was watched to its end.</param>
    public static void ShowAd(int position, Action<bool> callback) => callback(false);
}
