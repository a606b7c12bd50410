using Morvane.Engine;
using QProject;
using Xunit;
using static QProject.QXKeys;
using HttpClient = QProject.HttpClient;

namespace Morvane.Game.Tests.Server;

/// <summary>Tests what a server response unlocks, and that a damaged one does no harm.</summary>
public class ServerResponseTests : GameTest
{
    static ServerConfigManager Server => ServerConfigManager.instance;

    public ServerResponseTests()
    {
        var interfaces = new SceneObject("Interface");
        interfaces.AddComponent<GuiManager>().dailyBonusGuiController = interfaces.AddComponent<DailyBonusGuiController>();
        (EventStatics.currentEventCodeNumer, EventStatics.currentMonkeyEventCodeNumer) = (11, 14);
    }

    static byte[] CreateResponse(Action<FBEncode> fill, string time = "2026/03/05 12:00:00")
    {
        var response = new FBEncode();
        response.addString(QX_RESP_KEY_SERVERTIME, time);
        fill(response);
        return response.toByteArray();
    }

    static void Add(FBEncode response, int key, Action<FBEncode> fill)
    {
        var part = new FBEncode();
        fill(part);
        response.addBinary(key, part.toByteArray());
    }

    void Receive(byte[]? bytes)
    {
        HttpClient.instance.server = (_, _) => (HttpClient.Success, bytes);
        Game.AskServerAtBeginning();
    }

    static byte[] CreateEventResponse(string countries, string end = "2026/03/19 00:00:00") =>
        CreateResponse(response => Add(response, 11 + QX_RESP_KEY_SPEC_EVENT_ID_ROOT, part =>
        {
            part.addString(QX_RESP_KEY_EVENT_PLATFORM, "ALL");
            part.addString(QX_RESP_KEY_END_SPEC_EVENT, end);
            part.addString(QX_RESP_KEY_EVENT_COUNTRIES, countries);
        }));

    /// <summary>Some responses contain prices, times and numbers that would harm the player or crash the game.</summary>
    [Fact]
    public void An_invalid_response_is_logged_once_and_changes_nothing()
    {
        byte[] validResponse = CreateResponse(static response => response.addInt(QX_RESP_KEY_BATTLE_RESPAWN_GOLD_PRICE, 25));
        var invalidResponses = new Dictionary<string, byte[]?>
        {
            ["null"] = null,
            ["truncated"] = validResponse[..^1],
            ["too long"] = [.. validResponse, .. new byte[2 << 20]],
            ["HTML"] = "<html>Not found</html>"u8.ToArray(),
            ["invalid time"] = CreateResponse(static response => response.addInt(QX_RESP_KEY_BATTLE_RESPAWN_GOLD_PRICE, 25), "tomorrow"),
            ["year 1"] = CreateResponse(static response => response.addInt(QX_RESP_KEY_BATTLE_RESPAWN_GOLD_PRICE, 25), "0001/01/01 00:00:00"),
            ["numbers out of range"] = CreateResponse(static response =>
            {
                response.addInt(QX_RESP_KEY_BATTLE_RESPAWN_GOLD_PRICE, -500);
                response.addInt(QX_RESP_KEY_RESPAWN_TIME_IMMORTAL, int.MaxValue);
                response.addString(QX_RESP_KEY_BATTLE_RESPAWN_EXTRA_RULE, "-5;x");
                response.addArrayInt(QX_RESP_KEY_STATIC_CASINO_ADS_RULES, [-1]);
                Add(response, QX_RESP_KEY_SPECIAL_OFFER2, static part => part.addLong(QX_CHILD_RESP_REMAINTIME_FORM2, long.MaxValue));
            }),
        };
        foreach (var (name, bytes) in invalidResponses)
        {
            int before = Log.Errors.Count;
            Receive(bytes);
            Assert.True(Log.Errors.Count == before + 1, $"{name}: {string.Join(" | ", Log.Errors.Skip(before))}");
            Assert.Equal((10, 8f, 10, 100, 6), (Server.battleRespawnPrice, Server.respawnTimeImmortal, Server.battleRespawnIncreaseDelta,
                Server.battleRespawnMax, Server.adsCasinoRules.Length));
            Assert.True(Server.GetRemainTicksOfCurrentSpecialOffersForm2() <= 0);
        }
        Receive(validResponse);
        Assert.Equal(25, Server.battleRespawnPrice);
    }

    [Fact]
    public void Zombie_blood_is_red_unless_a_server_makes_it_green()
    {
        LocalServer.Open();
        Assert.False(Server.IsAlienBlood);
        Receive(CreateResponse(static response => response.addInt(QX_RESP_KEY_USING_THEME_ALIEN_BLOOD, 1)));
        Assert.True(Server.IsAlienBlood);
    }

    [Theory]
    [InlineData("ALL", "", true), InlineData("DE;TH", "TH", true), InlineData("DE;TH", "T", false), InlineData("DE;TH", "", false)]
    public void An_event_is_active_only_in_its_countries(string countries, string player, bool isActive)
    {
        Game.countryAutoDetect = player;
        Receive(CreateEventResponse(countries));
        Server.ValidateAllPackages();
        Assert.Equal(isActive, Server.isSpecEventValid);
    }

    /// <summary>Each line is a segment of players, and whether it opens the game for a player who has paid nothing.</summary>
    [Theory]
    [InlineData("5/3/2026;6/3/2026;2;7;ALL;ALL,DE;FREE;NO;NONE;none", true)]
    [InlineData("6/3/2026;7/3/2026;2;7;ALL;ALL,DE;FREE;NO;NONE;none", false)]
    [InlineData("5/3/2026;6/3/2026;2;7;ALL;ALL,TH;FREE;NO;NONE;none", false)]
    [InlineData("5/3/2026;6/3/2026;2;7;IOS;ALL,DE;FREE;NO;NONE;none", false)]
    [InlineData("5/3/2026;6/3/2026;2;7;ALL;TH;PAID;NO;NONE;none", false)]
    [InlineData("5/3/2026;6/3/2026;2;7;ALL;TH;ALL;YES;0;none", false)]
    [InlineData("5/3/2026;6/3/2026;2", false)]
    [InlineData("5/3/2026;6/3/2026;2;7;ALL;ALL;ALL;NO;NONE;none", true, "")]
    [InlineData("5/3/2026;6/3/2026;2;7;ALL;TH;ALL;NO;NONE;none", true, "")]
    public void A_mini_game_opens_only_for_its_segment(string segment, bool isOpen, string country = "TH")
    {
        Game.countryAutoDetect = country;
        Receive(CreateResponse(response => Add(response, 14 + QX_RESP_KEY_EVENT_BUNDLE_ID_ROOT, part =>
        {
            part.addInt(QX_RESP_KEY_MONKEY_EVENT_SEGMENT_LENGTH, 2);
            part.addString(QX_RESP_KEY_MONKEY_EVENT_SEGMENT_ROOT, "31/2/2026;6/3/2026;2;7;ALL;ALL;;;NONE;none");
            part.addString(QX_RESP_KEY_MONKEY_EVENT_SEGMENT_ROOT + 1, segment);
        })));
        Server.ValidateAllPackages();
        Assert.Equal((isOpen, isOpen ? "7;" : ""), (Server.isMonkeyEventValid, Server.GetSellingTypeOfCurrentMinigame()));
    }
}
