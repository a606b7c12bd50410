using Morvane.Engine;
using QProject;
using Xunit;
using HttpClient = QProject.HttpClient;

namespace Morvane.Game.Tests.Server;

public class ServerTimeTests : GameTest
{
    static readonly DateTime march = new(2024, 3, 1, 10, 0, 0);

    readonly DailyBonusGuiController dailyBonus;

    static ServerConfigManager Server => ServerConfigManager.instance;

    public ServerTimeTests()
    {
        var interfaces = new SceneObject("Interface");
        dailyBonus = interfaces.AddComponent<DailyBonusGuiController>();
        interfaces.AddComponent<GuiManager>().dailyBonusGuiController = dailyBonus;
    }

    static byte[] CreateResponse(int key, string text)
    {
        var message = new FBEncode();
        message.addString(key, text);
        return message.toByteArray();
    }

    [Fact]
    public void A_command_gets_one_callback_before_it_returns()
    {
        var callbacks = new List<(int, byte[]?)>();
        HttpClient.instance.SendCmd(QXCmd.QX_CMD_LOAD_USER_DATA, [1], (code, response) => callbacks.Add((code, response)));
        Assert.Equal([(HttpClient.NoNetwork, null)], callbacks);
    }

    [Fact]
    public void Queued_commands_are_sent_one_per_frame_in_order()
    {
        var sent = new List<int>();
        HttpClient.instance.server = (command, _) => { sent.Add(command); return (HttpClient.NoNetwork, null); };
        HttpClient.instance.PushCmd(101, null, (_, _) => { });
        HttpClient.instance.PushCmd(100, null, (_, _) => { });
        GameLoop.Frame(0.02f);
        Assert.Equal([101], sent);
        GameLoop.Frame(0.02f);
        Assert.Equal([101, 100], sent);
    }

    [Fact]
    public void Requests_without_a_network_fail_immediately()
    {
        Device.HasNetwork = false;
        int code = 0;
        HttpClient.instance.RequestDataPOSTResponseJson("localhost", "1", "", new Dictionary<string, string>(), "", (response, _) => code = response);
        Assert.Equal((HttpClient.NoNetwork, "http://localhost:1"), (code, HttpClient.GetRequestAPI("localhost", "1", "")));
    }

    [Fact]
    public void Without_a_server_the_local_clock_is_used()
    {
        Game.AskServerAtBeginning();
        GameLoop.Frame(0.02f);
        Assert.True(Server.HaveServerTime && dailyBonus.IsConnectingSV);
        Assert.Equal((new DateTime(2026, 1, 1), 5479), (dailyBonus.RealDateTime, dailyBonus.DayGetRealTime));
    }

    [Fact]
    public void The_time_of_the_game_server_is_in_its_own_time_zone()
    {
        HttpClient.instance.server = (_, _) => (HttpClient.Success, CreateResponse(QXKeys.QX_RESP_KEY_SERVERTIME, "\"2024/03/01 10:00:00\""));
        Game.AskServerAtBeginning();
        Assert.Equal(march.ToFileTime(), Server.lServerTime);
        Assert.Equal(new DateTime(2024, 3, 1, 3, 0, 0, DateTimeKind.Utc), dailyBonus.RealDateTime.ToUniversalTime());
    }

    [Fact]
    public void The_server_clock_advances_in_whole_seconds_even_while_the_game_is_paused()
    {
        Clock.Scale = 0;
        Assert.True(Server.GetServerTimeOnly("2024-03-01 10:00:00", null));
        GameLoop.Frame(0.9f);
        Assert.Equal(march.ToFileTime(), Server.lServerTime);
        GameLoop.Frame(0.2f);
        Assert.Equal(march.AddSeconds(1).ToFileTime(), Server.lServerTime);
        Assert.Equal("2024/03/01 10:00:00", Server.servertime);
    }

    [Fact]
    public void An_invalid_time_changes_nothing()
    {
        long before = Server.lServerTime;
        Assert.False(Server.GetServerTimeOnly("soon", null) || Server.GetServerTimeOnly("2024-03-01", ServerConfigManager.TimeFormat));
        Assert.Equal((before, false, ""), (Server.lServerTime, Server.HaveServerTime, Server.servertime));
    }

    [Fact]
    public void The_event_notice_stays_hidden_for_a_day()
    {
        foreach (var (last, isHidden) in new[] { (Clock.LocalNow.AddHours(1), true), (Clock.LocalNow.AddDays(-1), false) })
        {
            (Record.lastLocalTimePlaying, Record.skipEventPopupToday) = (last.Ticks, true);
            Game.CheckNewDayLocal();
            Assert.Equal(isHidden, Record.skipEventPopupToday);
        }
    }
}
