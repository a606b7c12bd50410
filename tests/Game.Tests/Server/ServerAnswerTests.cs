using Morvane.Engine;
using QProject;
using Xunit;
using static QProject.QXKeys;
using HttpClient = QProject.HttpClient;

namespace Morvane.Game.Tests.Server;

/// <summary>Tests what a server response unlocks, and that a damaged one does no harm.</summary>
public class ServerAnswerTests : GameRun
{
    static ServerConfigManager Server => ServerConfigManager.instance;

    public ServerAnswerTests()
    {
        var interfaces = new SceneObject("Interface");
        interfaces.AddComponent<GuiManager>().dailyBonusGuiController = interfaces.AddComponent<DailyBonusGuiController>();
        (EventStatics.currentEventCodeNumer, EventStatics.currentMonkeyEventCodeNumer) = (11, 14);
    }

    static byte[] Answer(Action<FBEncode> fill, string time = "2026/03/05 12:00:00")
    {
        var answer = new FBEncode();
        answer.addString(QX_RESP_KEY_SERVERTIME, time);
        fill(answer);
        return answer.toByteArray();
    }

    static void Add(FBEncode answer, int key, Action<FBEncode> fill)
    {
        var part = new FBEncode();
        fill(part);
        answer.addBinary(key, part.toByteArray());
    }

    void Receive(byte[]? bytes)
    {
        HttpClient.instance.server = (_, _) => (HttpClient.Success, bytes);
        Game.AskServerAtBeginning();
    }

    static byte[] LiveEvent(string countries, string end = "2026/03/19 00:00:00") => Answer(answer => Add(answer, 11 + QX_RESP_KEY_SPEC_EVENT_ID_ROOT, part =>
    {
        part.addString(QX_RESP_KEY_EVENT_PLATFORM, "ALL");
        part.addString(QX_RESP_KEY_END_SPEC_EVENT, end);
        part.addString(QX_RESP_KEY_EVENT_COUNTRIES, countries);
    }));

    /// <summary>Some responses contain prices, times and numbers that would harm the player or crash the game.</summary>
    [Fact]
    public void An_invalid_response_is_logged_once_and_changes_nothing()
    {
        byte[] sound = Answer(static answer => answer.addInt(QX_RESP_KEY_BATTLE_RESPAWN_GOLD_PRICE, 25));
        var bad = new Dictionary<string, byte[]?>
        {
            ["nothing"] = null,
            ["cut"] = sound[..^1],
            ["too long"] = [.. sound, .. new byte[2 << 20]],
            ["another language"] = "<html>Not found</html>"u8.ToArray(),
            ["no time"] = Answer(static answer => answer.addInt(QX_RESP_KEY_BATTLE_RESPAWN_GOLD_PRICE, 25), "tomorrow"),
            ["a year before clocks"] = Answer(static answer => answer.addInt(QX_RESP_KEY_BATTLE_RESPAWN_GOLD_PRICE, 25), "0001/01/01 00:00:00"),
            ["odd numbers"] = Answer(static answer =>
            {
                answer.addInt(QX_RESP_KEY_BATTLE_RESPAWN_GOLD_PRICE, -500);
                answer.addInt(QX_RESP_KEY_RESPAWN_TIME_IMMORTAL, int.MaxValue);
                answer.addString(QX_RESP_KEY_BATTLE_RESPAWN_EXTRA_RULE, "-5;x");
                answer.addArrayInt(QX_RESP_KEY_STATIC_CASINO_ADS_RULES, [-1]);
                Add(answer, QX_RESP_KEY_SPECIAL_OFFER2, static part => part.addLong(QX_CHILD_RESP_REMAINTIME_FORM2, long.MaxValue));
            }),
        };
        foreach (var (name, bytes) in bad)
        {
            int before = Log.Errors.Count;
            Receive(bytes);
            Assert.True(Log.Errors.Count == before + 1, $"{name}: {string.Join(" | ", Log.Errors.Skip(before))}");
            Assert.Equal((10, 8f, 10, 100, 6), (Server.battleRespawnPrice, Server.respawnTimeImmortal, Server.battleRespawnIncreaseDelta,
                Server.battleRespawnMax, Server.adsCasinoRules.Length));
            Assert.True(Server.GetRemainTicksOfCurrentSpecialOffersForm2() <= 0);
        }
        Receive(sound);
        Assert.Equal(25, Server.battleRespawnPrice);
    }

    [Fact]
    public void Zombie_blood_is_red_unless_a_server_makes_it_green()
    {
        LocalServer.Open();
        Assert.False(Server.IsAlienBlood);
        Receive(Answer(static answer => answer.addInt(QX_RESP_KEY_USING_THEME_ALIEN_BLOOD, 1)));
        Assert.True(Server.IsAlienBlood);
    }

    [Theory]
    [InlineData("ALL", "", true), InlineData("DE;TH", "TH", true), InlineData("DE;TH", "T", false), InlineData("DE;TH", "", false)]
    public void An_event_is_active_only_in_its_countries(string countries, string player, bool isFor)
    {
        Game.countryAutoDetect = player;
        Receive(LiveEvent(countries));
        Server.ValidateAllPackages();
        Assert.Equal(isFor, Server.isSpecEventValid);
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
        Receive(Answer(answer => Add(answer, 14 + QX_RESP_KEY_EVENT_BUNDLE_ID_ROOT, part =>
        {
            part.addInt(QX_RESP_KEY_MONKEY_EVENT_SEGMENT_LENGTH, 2);
            part.addString(QX_RESP_KEY_MONKEY_EVENT_SEGMENT_ROOT, "31/2/2026;6/3/2026;2;7;ALL;ALL;;;NONE;none");
            part.addString(QX_RESP_KEY_MONKEY_EVENT_SEGMENT_ROOT + 1, segment);
        })));
        Server.ValidateAllPackages();
        Assert.Equal((isOpen, isOpen ? "7;" : ""), (Server.isMonkeyEventValid, Server.GetSellingTypeOfCurrentMinigame()));
    }
}
