namespace QProject;

/// <summary>The publisher's advertisements.</summary>
public static partial class LAdsAPI
{
    /// <summary>Shows the advertisement of a position, a video for a negative one, and tells whether it was watched. There are none yet.</summary>
    public static void ShowAd(int position, Action<bool>? callback) => callback?.Invoke(false);
}
