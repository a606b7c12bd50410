using System.Text.Json.Nodes;
using LAdModule;
using Morvane.Engine;
using XQSDK;

namespace QProject;

/// <summary>Replaces an ad network: shows short videos that are part of the game.</summary>
sealed class LocalAdNetwork : NativeClass
{
    const string Network = "house";

    /// <summary>
    /// Maximum number of videos per day that pay gold. Together they pay three times as much as the battles of an evening.
    /// </summary>
    const int MaxGoldVideos = 3;

    /// <summary>Maximum number of videos per day that pay for a spin of the gift machine.</summary>
    const int MaxSpinVideos = 6;

    /// <summary>
    /// Milliseconds before the list of videos is sent. The start of the game is busy, and no video is needed before the map.
    /// </summary>
    const int ResponseDelayMilliseconds = 1000;

    static readonly string[] videos = ["Coffins", "Suits", "Teeth"];

    internal static string GetTemplatePath(string video) => $"Prefab/UI/Videos/{video}";

    /// <summary>Name of the object that receives video events.</summary>
    string listener = "";

    public override object? Call(string method, params object?[] arguments)
    {
        switch (method, arguments)
        {
            case ("hasAdType", [string network, int type]):
                return network == Network && type == (int)AdType.Video;
            case ("checkIsVIP", _):
                return false;
            case ("setEventObjName", [string name]):
                listener = name;
                break;
            case ("getAdConfig", [string receiver, string message]):
                GHandler.WaitForMillSeconds(ResponseDelayMilliseconds, () => SendResult(receiver, message, CreateConfig()));
                break;
            case ("LoadAd", [int, string batch]):
                foreach (var video in JsonNode.Parse(batch)!.AsArray())
                    Load(video!.AsObject());
                break;
            case ("ShowAd", [int, string video]):
                Show(JsonNode.Parse(video)!.AsObject());
                break;
            case ("sendFirebaseLog" or "sendFacebookLog", [string report, var value]):
                ReportLog.Add(ReportChannel.Publisher, report, null, new() { { "param", value } });
                break;
        }
        return null;
    }

    /// <summary>Starts with another video each day, because most players watch one per day.</summary>
    static IEnumerable<string> GetTodaysVideos()
    {
        int first = Clock.LocalNow.DayOfYear % videos.Length;
        return videos.Skip(first).Concat(videos.Take(first));
    }

    /// <summary>Describes the videos as a network would. All have the same earnings, so that they take turns.</summary>
    static string CreateConfig() => new JsonObject
    {
        ["status"] = 1,
        ["coverParam"] = new JsonArray(CreateLimit(AdsManager.Position, MaxGoldVideos), CreateLimit(ControlTimingGift.VideoPlacement, MaxSpinVideos)),
        ["data"] = new JsonArray(new JsonObject
        {
            ["pool_type"] = (int)AdType.Video,
            ["ad_detail"] = new JsonArray([.. GetTodaysVideos().Select(static video =>
                JsonValue.Create($"{Network}|morvane||{video}|{(int)AdType.Video}|{MaxGoldVideos + MaxSpinVideos}|1"))]),
        }),
    }.ToJsonString();

    // A place shows one video more than its limit.
    static JsonObject CreateLimit(int position, int videos) => new() { ["site"] = position, ["limit"] = videos - 1 };

    // The result is sent in a later frame, as with a real network.
    void Load(JsonObject video) => GHandler.WaitForMillSeconds(0, () =>
    {
        bool exists = Resources.FindFile(GetTemplatePath(video.optString("unit", "")), ".yaml") != null;
        SendEvent(exists ? nameof(LoadEvents.onLoadSuccess) : nameof(LoadEvents.onLoadFail), video);
    });

    void Show(JsonObject video) => Screens.videoPlayer.Play(GetTemplatePath(video.optString("unit", "")), isWatched =>
    {
        SendEvent(isWatched ? nameof(LoadEvents.onPlaySuccess) : nameof(LoadEvents.onPlayFail), video);
        SendEvent(nameof(LoadEvents.onClose), video);
    });

    void SendEvent(string message, JsonObject video) =>
        SendResult(listener, message, new JsonObject { ["revert"] = video["revert"]?.DeepClone() }.ToJsonString());
}
