namespace QProject;

public sealed partial class QSystem
{
    /// <summary>
    /// The data that rules the tables is in place: offers that were read before it are dropped, and are read again when they are
    /// next asked for.
    /// </summary>
    public void Process4BinaryController()
    {
        Tables.UnLoad();
        LocalServer.Open();
        EventStatics.LoadConfig();
        AskServerAtBeginning();
        Process4FirstBundleController();
        waitToDownloadingDataController = false;
    }

    /// <summary>Drops whatever else a newly arrived data package may replace, to be read again.</summary>
    static void Process4FirstBundleController()
    {
        EventStatics.LoadSomethingPrerequisites();
        AdsManager.ResetConfigData();
        Tables.UnloadStaticSelling();
        Tables.UnloadConfigList();
        BundleUtil.LoadDataFromEventMasterConfigs();
    }
}
