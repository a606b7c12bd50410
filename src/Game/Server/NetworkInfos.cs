namespace QProject;

/// <summary>Where the game's own servers are, and what their files are called.</summary>
public static class NetworkInfos
{
    public const string OBJ_FILE_EXTENSION = ".qxobj";
    public const string CDN_FILE_EVENT_BUNDLE = "EventBundles" + OBJ_FILE_EXTENSION;
    public const string CDN_FILE_EVENTMULTI_BUNDLE = "EventMultiBundles" + OBJ_FILE_EXTENSION;
    public const string CDN_FILE_POPUP_IMAGE = "PopupImage" + OBJ_FILE_EXTENSION;
    public const string FILE_LOG_TRACKING_CONTROLLER = "dnaController.qxctrl";

    /// <summary>Host and path of the content server, without a scheme. Empty as long as none is set: then nothing is asked for.</summary>
    public static string CDN_SERVER => Setting("MORVANE_CONTENT_SERVER") is { Length: > 0 } host ? host + "/StaticCDN/" : "";

    /// <summary>Host of the server that takes feedback; empty for none. Nobody is offered to write to it then.</summary>
    public static string GAME_SERVER => Setting("MORVANE_GAME_SERVER");

    /// <summary>Host of the server that keeps copies of saved games; empty for none. Nobody is offered a copy then.</summary>
    public static string CLOUD_SERVER => Setting("MORVANE_CLOUD_SERVER");

    /// <summary>Who reads mails about the game; empty for nobody.</summary>
    public static string FEEDBACK_MAIL => Setting("MORVANE_FEEDBACK_MAIL");

    /// <summary>Address of the game's page in a store, for whoever hands the game out there. Without one there is nothing to open.</summary>
    public static string STORE_PAGE => Setting("MORVANE_STORE_PAGE");

    /// <summary>Address of the service that is asked for the time. Without one the machine's clock is the best that there is.</summary>
    public static string TIME_SERVICE =>
        Setting("MORVANE_TIME_SERVICE") is { Length: > 0 } host
            ? $"{host}/v2/get-time-zone?key={Uri.EscapeDataString(Setting("MORVANE_TIME_SERVICE_KEY"))}&format=json&by=zone&zone=Europe/London"
            : "";

    /// <summary>Address of the service that is asked for the player's country; empty for none.</summary>
    public static string COUNTRY_SERVICE => Setting("MORVANE_COUNTRY_SERVICE") is { Length: > 0 } host ? $"http://{host}/json" : "";

    static string Setting(string name) => Environment.GetEnvironmentVariable(name) ?? "";
}
