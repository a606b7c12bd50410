using System.Text.Json.Nodes;
using LAdModule;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.PublisherSdk;

/// <summary>Tests the ad module with a simulated ad network.</summary>
public class AdModuleTests : IsolatedTest
{
    sealed class Network : NativeClass
    {
        public string Config = "";
        public int ConfigRequests;
        public List<string> Loading { get; } = [];
        public List<string> Shown { get; } = [];

        public override object? Call(string method, params object?[] arguments)
        {
            switch (method, arguments)
            {
                case ("hasAdType", [string name, int]):
                    return name != "nobody";
                case ("getAdConfig", [string receiver, string message]):
                    ConfigRequests++;
                    SendResult(receiver, message, Config);
                    break;
                case ("LoadAd", [int, string batch]):
                    Loading.AddRange(JsonNode.Parse(batch)!.AsArray().Select(video => video!["revert"]!.ToJsonString()));
                    break;
                case ("ShowAd", [int, string video]):
                    Shown.Add(JsonNode.Parse(video)!["revert"]!.ToJsonString());
                    break;
            }
            return null;
        }

        public void SendEvent(string message, string video) => SendResult("__dynamic_event__", message, $$"""{"revert":{{video}}}""");
    }

    readonly Network network = new();

    public AdModuleTests()
    {
        Clock.StartAt(new DateTime(2026, 1, 1, 12, 0, 0));
        NativeClass.Register("com.xq.sdk.AdAPIV2", network);
    }

    void Start(string positions, params string[] videos)
    {
        string videoList = string.Join(',', videos.Select(video => $"\"{video}\""));
        network.Config = $$"""{"status":1,"coverParam":[{{positions}}],"data":[{"pool_type":1,"ad_detail":[{{videoList}}]}]}""";
        LAdsAPI.InitSDK();
    }

    static string CreateVideo(string name, int limit = 9, float earnings = 1, string network = "one") =>
        FormattableString.Invariant($"{network}|app|key|{name}|1|{limit}|{earnings}");

    List<string> LoadedNames => network.Loading.ConvertAll(video => (string)JsonNode.Parse(video)!["unit"]!);

    [Fact]
    public void The_best_videos_are_loaded_first_and_no_more_than_needed()
    {
        Start("", CreateVideo("a", earnings: 1), CreateVideo("b", earnings: 3), CreateVideo("c", limit: 0),
            CreateVideo("d", network: "nobody"), "x", "one|app|key|e|?|9|9",
            CreateVideo("f", earnings: 2), CreateVideo("g", earnings: 0.5f), CreateVideo("h", earnings: 0.4f));
        Assert.Equal(["b", "f", "a"], LoadedNames);
        network.SendEvent("onLoadSuccess", network.Loading[0]);
        Assert.Equal(3, LoadedNames.Count);
        // If one fails, all remaining ones are loaded.
        network.SendEvent("onLoadFail", network.Loading[1]);
        Assert.Equal(["b", "f", "a", "g", "h"], LoadedNames);
        // It is retried after the others have not responded for a minute.
        RunFor(62);
        Assert.Contains("f", LoadedNames.Skip(5));
    }

    [Theory]
    [InlineData("onPlaySuccess", true)]
    [InlineData("onPlayFail", false)]
    public void Each_ad_request_gets_one_callback(string result, bool isWatched)
    {
        var results = new List<bool>();
        Start("", CreateVideo("a", limit: 1));
        Assert.Equal(AdStatus.NO_READY, LAdsAPI.ShowAd(-1, results.Add));
        network.SendEvent("onLoadSuccess", network.Loading[0]);
        Assert.Equal(AdStatus.PLAYING, LAdsAPI.ShowAd(-1, results.Add));
        Assert.Equal(AdStatus.PLAYING, LAdsAPI.ShowAd(-1, results.Add));
        Assert.Equal([false, false], results);
        Assert.Single(network.Shown);
        network.SendEvent(result, network.Shown[0]);
        network.SendEvent(result, network.Shown[0]);
        network.SendEvent("onClose", network.Shown[0]);
        Assert.Equal([false, false, isWatched], results);
        Assert.Equal(isWatched ? 1 : 0, AdHelper.GetAdPlayedTimesToDayAtPosition(-1));
        // Either its only showing of the day is used up, or it is loaded again.
        Assert.Equal(isWatched ? 1 : 2, network.Loading.Count);
    }

    [Fact]
    public void An_ad_position_has_its_own_limit()
    {
        Start("""{"site":-2,"limit":1}""", CreateVideo("a"));
        for (int show = 0; show < 3; show++)
        {
            network.SendEvent("onLoadSuccess", network.Loading[^1]);
            Assert.Equal(show < 2 ? AdStatus.PLAYING : AdStatus.PALY_TIMES_LIMIT, LAdsAPI.ShowAd(-2, _ => { }));
            if (show < 2)
                network.SendEvent("onPlaySuccess", network.Shown[^1]);
            RunFor(4);
        }
        Assert.Equal(AdStatus.PLAYING, LAdsAPI.ShowAd(-1, _ => { }));
    }

    [Fact]
    public void The_last_valid_configuration_is_used_if_none_can_be_loaded()
    {
        Preferences.SetText("ad_config_cache_pre", $$"""{"status":1,"data":[{"pool_type":1,"ad_detail":["{{CreateVideo("a")}}"]}]}""");
        LAdsAPI.InitSDK();
        Assert.Equal(["a"], LoadedNames);
    }

    [Fact]
    public void Without_any_configuration_it_is_requested_three_times()
    {
        LAdsAPI.InitSDK();
        LAdsAPI.InitSDK();
        RunFor(100);
        Assert.Equal(3, network.ConfigRequests);
        Assert.Equal(AdStatus.NO_CONFIG, LAdsAPI.ShowAd(-1, _ => { }));
    }
}
