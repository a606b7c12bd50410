namespace QProject;

/// <summary>Where the game's own servers are, and what their files are called.</summary>
public static class NetworkInfos
{
    public const string OBJ_FILE_EXTENSION = ".qxobj";
    public const string CDN_FILE_EVENT_BUNDLE = "EventBundles" + OBJ_FILE_EXTENSION;
    public const string FILE_LOG_TRACKING_CONTROLLER = "dnaController.qxctrl";

    /// <summary>Host and path of the content server, without a scheme. Empty as long as none is set: then nothing is asked for.</summary>
    public static string CDN_SERVER =>
        Environment.GetEnvironmentVariable("MORVANE_CONTENT_SERVER") is { Length: > 0 } host ? host + "/StaticCDN/" : "";
}
