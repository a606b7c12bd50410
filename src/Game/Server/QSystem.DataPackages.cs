namespace QProject;

public sealed partial class QSystem
{
    /// <summary>
    /// Called when the data that controls the tables is available. Unloads the offers that were loaded before, so that
    /// they are loaded again at the next access.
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

    /// <summary>Unloads everything else that a new data package can replace, so that it is loaded again.</summary>
    static void Process4FirstBundleController()
    {
        EventStatics.LoadSomethingPrerequisites();
        AdsManager.ResetConfigData();
        Tables.UnloadStaticSelling();
        Tables.UnloadConfigList();
        BundleUtil.LoadDataFromEventMasterConfigs();
    }
}
