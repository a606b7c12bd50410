using Morvane.Engine;

namespace QProject;

// Reports how long the player waits for the map and for downloads, in seconds of game time.
public sealed partial class TrackingManager
{
    float timeStartToDownload;
    /// <summary>Start times of the current downloads.</summary>
    readonly Dictionary<string, float> timeStartDownloadCDNs = [];

    public enum OBJ_CDN_DOWNLOADNAME { EVENT_BUNDLE = 0, SNIPER_BUNDLE = 1, ENDLESS_BUNDLE = 2, MONKEY_EVENT_BUNDLE = 3, TOTAL = 4 }

    static string GetOutcome(bool isError) => isError ? "Error" : "Success";

    public void LogFBGameTimeFirstTimeWorldMap() => Send(FBEvent.GAMETIME_FIRST_TIME_WORLDMAP, new() { { "TimeFromStart", Clock.Time } });

    public void LogFBGameTimeBeginDownloadGameData()
    {
        timeStartToDownload = Clock.Time;
        Send(FBEvent.GAMETIME_BEGIN_DOWNLOAD_GAMEDATA, new() { { "BeginTime", timeStartToDownload } });
    }

    public void LogFBGameTimeEndDownloadGameData(bool isError, string errorMsg) => Send(FBEvent.GAMETIME_END_DOWNLOAD_GAMEDATA, new()
    {
        { "EndTime", Clock.Time },
        { "DeltaTime", Clock.Time - timeStartToDownload },
        { "IsError", GetOutcome(isError) },
        { "ErrorMsg", errorMsg },
    });

    /// <summary>Reports the start of a download only once.</summary>
    public void LogFBGameTimeBeginDownloadCDN(string objDownloadName)
    {
        if (timeStartDownloadCDNs.TryAdd(objDownloadName, Clock.Time))
            Send(FBEvent.GAMETIME_BEGIN_DOWNLOAD_CDN, new() { { "BeginTime", Clock.Time }, { "ObjDownload", objDownloadName } });
    }

    public void LogFBGameTimeEndDownloadCDN(string objDownloadName, bool isError, string errorMsg)
    {
        if (timeStartDownloadCDNs.Remove(objDownloadName, out float start))
            Send(FBEvent.GAMETIME_END_DOWNLOAD_CDN, new()
            {
                { "EndTime", Clock.Time },
                { "ObjDownload", objDownloadName },
                { "DeltaTime", Clock.Time - start },
                { "IsError", GetOutcome(isError) },
                { "ErrorMsg", errorMsg },
            });
    }

    public void LogFBAskTimeFrom3rdPartyWebService(string place, float deltaTimeWaitToAsk, bool isSuccess, string error) =>
        Send(FBEvent.GAMETIME_ASK_TIME_FROM_3RD_SERVICE, new()
        {
            { "PlaceToAsk", place },
            { "DeltaTimeToAsk", deltaTimeWaitToAsk },
            { "IsSuccess", isSuccess },
            { "ErrorMsg", error },
        });
}
