using Morvane.Engine;

namespace QProject;

// What is read and requested in the background while the logos are shown.
public sealed partial class QSystem
{
    /// <summary>Countries in which the A/B analytics are to be logged.</summary>
    public List<string> deltaDNATrackingCountries = [];

    /// <summary>Whether A/B analytics are enabled.</summary>
    [Runtime] public bool enableDNALogTrackingCtrl;

    /// <summary>Whether the request for the settings of the A/B analytics has ended, even if it failed.</summary>
    [Runtime] public bool isCompletedDownloadConfigCtrl;

    /// <summary>Whether the tables and the event of this run still have to be loaded.</summary>
    [Runtime] public bool waitToDownloadingDataController = true;

    /// <summary>Downloaded bytes that the progress display shows.</summary>
    [Runtime] public long downloadCDNCurrentProcess;

    /// <summary>Starts the external services, once, when the logos appear.</summary>
    public void init_sdks()
    {
        AppsFlyerManager.Init(deltaDNACustomerId: null);
        dataControlVersion = LoadVersion("version")?[0];
        if (dataControlVersion != null)
            StartRoutine(DownloadBinaryData());
        StartRoutine(CheckInternetConnection());
        StartRoutine(DownloadLogConfigController());
    }

    IEnumerator<Wait> DownloadBinaryData()
    {
        yield return Wait.Frame;
        Process4BinaryController();
    }

    IEnumerator<Wait> CheckInternetConnection()
    {
        yield return Wait.Frame;
        isNetworkAvailable = true;
        CheckBackupDataBoostProblem();
        HandlePushLogToServer_BoostItemMonitor();
        userData.abTestingManager ??= new ABTestingManager();
        if (!userData.abTestingManager.isInit)
            userData.abTestingManager.Init(forceOffline: false);
    }

    /// <summary>
    /// Asks the content server whether A/B analytics are enabled, and in which
    /// countries. If the request fails, nothing changes.
    /// </summary>
    IEnumerator<Wait> DownloadLogConfigController()
    {
        if (NetworkInfos.CDN_SERVER.Length > 0)
        {
            var request = WebRequest.Get("https://" + NetworkInfos.CDN_SERVER + NetworkInfos.FILE_LOG_TRACKING_CONTROLLER);
            yield return Wait.Of(request);
            if (request.Error == null)
                ReadAnalyticsSwitch(request.Text);
        }
        isCompletedDownloadConfigCtrl = true;
    }

    /// <param name="text">Countries separated by commas, a semicolon, and "enable" or another word.</param>
    public void ReadAnalyticsSwitch(string text)
    {
        if (text.Trim().Split(';') is not [var countries, var command])
            return;
        deltaDNATrackingCountries = [.. countries.Split(',')];
        if (command == "enable")
            enableDNALogTrackingCtrl = true;
    }

    /// <summary>The file with a live event's own art; a player's record may name a variant of it.</summary>
    public string GetUrlEventBundle() => NetworkInfos.CDN_FILE_EVENT_BUNDLE
        .Replace(NetworkInfos.OBJ_FILE_EXTENSION, userData.lazyEventCDNSuffix + NetworkInfos.OBJ_FILE_EXTENSION);

    public IEnumerator<Wait> DownloadEventBundleData()
    {
        downloadCDNCurrentProcess = 0;
        yield return DownloadManager.instance.WaitDownload(GetUrlEventBundle());
        BundleUtil.abBundles = DownloadManager.instance.GetWWW(GetUrlEventBundle()) ?? BundleUtil.abBundles;
        BundleUtil.requestLoadFromBundles = BundleUtil.abBundles != null;
        if (BundleUtil.abBundles is { } bundle)
            EventStatics.LoadConfigResourceAffects(bundle);
    }
}
