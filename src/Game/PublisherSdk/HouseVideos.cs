using System.Text.Json.Nodes;
using LAdModule;
using Morvane.Engine;
using XQSDK;

namespace QProject;

/// <summary>Stands in for a network that sells advertising: it shows short videos of the game's own.</summary>
sealed class HouseVideos : NativeClass
{
    const string Network = "house";

    /// <summary>How many pay gold a day: three times as much as an evening's battles, and no more.</summary>
    const int ForGold = 3;

    /// <summary>How many turn a reel of the gift machine a day.</summary>
    const int ForSpins = 6;

    /// <summary>Milliseconds until it says what videos there are: the game's start is busy, and nobody wants one before the map.</summary>
    const int AnswerAfter = 1000;

    static readonly string[] videos = ["Coffins", "Suits", "Teeth"];

    internal static string PathOf(string video) => $"Prefab/UI/Videos/{video}";

    /// <summary>Hears what becomes of videos.</summary>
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
                GHandler.WaitForMillSeconds(AnswerAfter, () => Answer(receiver, message, Describe()));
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

    /// <summary>Each day begins with another one: most players watch one a day.</summary>
    static IEnumerable<string> OfToday()
    {
        int first = Clock.LocalNow.DayOfYear % videos.Length;
        return videos.Skip(first).Concat(videos.Take(first));
    }

    /// <summary>Describes the videos as a network would. All are worth the same, so that they take turns.</summary>
    static string Describe() => new JsonObject
    {
        ["status"] = 1,
        ["coverParam"] = new JsonArray(LimitOf(AdsManager.Position, ForGold), LimitOf(ControlTimingGift.VideoPosition, ForSpins)),
        ["data"] = new JsonArray(new JsonObject
        {
            ["pool_type"] = (int)AdType.Video,
            ["ad_detail"] = new JsonArray([.. OfToday().Select(static video => JsonValue.Create($"{Network}|morvane||{video}|{(int)AdType.Video}|{ForGold + ForSpins}|1"))]),
        }),
    }.ToJsonString();

    // A place shows one video more than its limit says.
    static JsonObject LimitOf(int position, int videos) => new() { ["site"] = position, ["limit"] = videos - 1 };

    // Whoever asks hears of it in a later frame, as from a real network.
    void Load(JsonObject video) => GHandler.WaitForMillSeconds(0,
        () => Tell(Resources.FindFile(PathOf(video.optString("unit", "")), ".yaml") != null ? nameof(LoadEvents.onLoadSuccess) : nameof(LoadEvents.onLoadFail), video));

    void Show(JsonObject video) => Screens.videoPlayer.Play(PathOf(video.optString("unit", "")), isWatched =>
    {
        Tell(isWatched ? nameof(LoadEvents.onPlaySuccess) : nameof(LoadEvents.onPlayFail), video);
        Tell(nameof(LoadEvents.onClose), video);
    });

    void Tell(string message, JsonObject video) =>
        Answer(listener, message, new JsonObject { ["revert"] = video["revert"]?.DeepClone() }.ToJsonString());
}
