namespace QProject;

// How long the player waits.
public sealed partial class TrackingManager
{
    public enum OBJ_CDN_DOWNLOADNAME { EVENT_BUNDLE = 0, SNIPER_BUNDLE = 1, ENDLESS_BUNDLE = 2, MONKEY_EVENT_BUNDLE = 3, TOTAL = 4 }

    public void LogFBGameTimeFirstTimeWorldMap() { }

    public void LogFBGameTimeBeginDownloadGameData() { }

    public void LogFBGameTimeEndDownloadGameData(bool isError, string errorMsg) { }

    public void LogFBGameTimeBeginDownloadCDN(string objDownloadName) { }

    public void LogFBGameTimeEndDownloadCDN(string objDownloadName, bool isError, string errorMsg) { }

    public void LogFBAskTimeFrom3rdPartyWebService(string place, float deltaTimeWaitToAsk, bool isSuccess, string error) { }
}
