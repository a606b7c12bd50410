namespace QProject;

/// <summary>Addresses of the game's own servers, and names of their files.</summary>
public static class NetworkInfos
{
    public const string OBJ_FILE_EXTENSION = ".qxobj";
    public const string CDN_FILE_EVENT_BUNDLE = "EventBundles" + OBJ_FILE_EXTENSION;
    public const string CDN_FILE_EVENTMULTI_BUNDLE = "EventMultiBundles" + OBJ_FILE_EXTENSION;
    public const string CDN_FILE_POPUP_IMAGE = "PopupImage" + OBJ_FILE_EXTENSION;
    public const string FILE_LOG_TRACKING_CONTROLLER = "dnaController.qxctrl";

    /// <summary>Host and path of the content server, without a scheme. If it is empty, nothing is requested.</summary>
    public static string CDN_SERVER => Setting("MORVANE_CONTENT_SERVER") is { Length: > 0 } host ? host + "/StaticCDN/" : "";

    /// <summary>Host of the server that receives feedback. If it is empty, the game does not offer to send any.</summary>
    public static string GAME_SERVER => Setting("MORVANE_GAME_SERVER");

    /// <summary>
    /// Host of the server that stores copies of saved games. If it is empty, the game does not offer to make a copy.
    /// </summary>
    public static string CLOUD_SERVER => Setting("MORVANE_CLOUD_SERVER");

    /// <summary>Mail address for feedback and support; empty for none.</summary>
    public static string FEEDBACK_MAIL => Setting("MORVANE_FEEDBACK_MAIL");

    /// <summary>Address of the game's page in a store, to be set by its publisher. If it is empty, no page is opened.</summary>
    public static string STORE_PAGE => Setting("MORVANE_STORE_PAGE");

    /// <summary>Address of the time service. If it is empty, the time comes from the device's clock.</summary>
    public static string TIME_SERVICE =>
        Setting("MORVANE_TIME_SERVICE") is { Length: > 0 } host
            ? $"{host}/v2/get-time-zone?key={Uri.EscapeDataString(Setting("MORVANE_TIME_SERVICE_KEY"))}&format=json&by=zone&zone=Europe/London"
            : "";

    /// <summary>Address of the service that detects the player's country; empty for none.</summary>
    public static string COUNTRY_SERVICE => Setting("MORVANE_COUNTRY_SERVICE") is { Length: > 0 } host ? $"http://{host}/json" : "";

    static string Setting(string name) => Environment.GetEnvironmentVariable(name) ?? "";
}
