namespace QProject;

public sealed partial class QSystem
{
    /// <summary>
    /// The data that rules the tables is in place: offers that were read before it are dropped, and are read again when they are
    /// next asked for.
    /// </summary>
    public void Process4BinaryController()
    {
        ConfigManager.instance.UnLoad();
        EventStatics.LoadConfig();
        AskServerAtBeginning();
        ConfigManager.instance.UnloadStaticSelling();
        waitToDownloadingDataController = false;
        EventStatics.LoadSomethingPrerequisites();
    }
}
