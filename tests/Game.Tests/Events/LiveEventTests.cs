using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Events;

/// <summary>Live events from their first day to the next one, as a run that was asked for one gets them.</summary>
public class LiveEventTests : GameRun
{
    static readonly DateTime firstDay = new(2026, 3, 5);

    /// <summary>A start of the game on some day of an event.</summary>
    /// <param name="events">An event that began on its first day, or whatever else the game is asked for.</param>
    void StartIn(string events, DateTime now)
    {
        Game.SaveGameLocal();
        Start();
        Clock.StartAt(now);
        Game.lazyEventController = Game.SceneObject.AddComponent<LazyEventController>();
        var interfaces = new SceneObject("Interface");
        interfaces.AddComponent<GuiManager>().dailyBonusGuiController = interfaces.AddComponent<DailyBonusGuiController>();
        LocalServer.Start(events is LocalServer.Calendar or LocalServer.None ? events : $"{events}@2026-03-05");
        Game.gameCurState = GameState.GAME_STATE_SPLASH;
        LocalServer.Open();
        Game.gameCurState = GameState.GAME_STATE_MAP;
        EventStatics.LoadConfig();
        Game.AskServerAtBeginning();
        ServerConfigManager.instance.ValidateAllPackages();
        Game.LoadEventBundle();
        Game.LoadMonkeyEventBundle();
    }

    [Theory]
    [InlineData("crates", -1, true), InlineData("crates", 0, true), InlineData("crates", 13.99, true), InlineData("crates", 14, false)]
    [InlineData("ladder", 0, true), InlineData("boss", 13.99, true), InlineData("boss", 14, false)]
    public void An_event_can_be_played_until_its_last_moment(string name, double day, bool isOn)
    {
        StartIn(name, firstDay.AddDays(day));
        Assert.Equal(isOn, Game.lazyEventController!.isValidEventTimeAndDownloadDone());
        Assert.False(Game.lazyEventController.isValidMonkeyEventTimeAndDownloadDone());
    }

    [Theory]
    [InlineData(0, "1;2;3;4;"), InlineData(6.99, "1;2;3;4;"), InlineData(7.99, "2;3;4;"), InlineData(27.99, "4;"), InlineData(28.99, "")]
    public void The_games_of_the_trial_close_one_after_another(double day, string open)
    {
        StartIn("trial", firstDay.AddDays(day));
        Assert.Equal(open, ServerConfigManager.instance.GetSellingTypeOfCurrentMinigame());
        Assert.Equal(open != "", Game.lazyEventController!.isValidMonkeyEventTimeAndDownloadDone());
    }

    /// <summary>Also when the player has waited as long as anybody would.</summary>
    [Theory]
    [InlineData(true, HalloweenEventButton.EventState.Ready), InlineData(false, HalloweenEventButton.EventState.NeedDownload)]
    public void An_event_that_is_not_there_yet_can_be_fetched_from_the_map(bool isOnServer, HalloweenEventButton.EventState then)
    {
        StartIn("crates", firstDay);
        (BundleUtil.abBundles, BundleUtil.requestLoadFromBundles) = (null, false);
        if (!isOnServer)
            DownloadManager.FinishedDownloads.Clear();
        var button = Resources.Template("Prefab/UI/Map/EventTag")!.Create().GetComponent<HalloweenEventButton>()!;
        button.Offer();
        Assert.Equal(HalloweenEventButton.EventState.NeedDownload, button.state);
        button.OnTagClick();
        Assert.Equal(HalloweenEventButton.EventState.Downloading, button.state);
        for (int frame = 0; frame < 600; frame++)
            GameLoop.Frame(0.1f);
        Assert.Equal(then, button.state);
    }

    /// <summary>What a player has in one event is there again on its next day, and nowhere else.</summary>
    [Fact]
    public void The_next_event_begins_clean()
    {
        StartIn("ladder", firstDay);
        (Record.lazyEventTokens, Record.hadGetLoginReward) = (20, true);

        StartIn("crates", firstDay.AddDays(1));
        Assert.Equal((0, false), (Record.lazyEventTokens, Record.hadGetLoginReward));

        StartIn("ladder", firstDay.AddDays(2));
        Assert.Equal((20, true), (Record.lazyEventTokens, Record.hadGetLoginReward));
    }

    /// <summary>Also with the coins of a battle whose result nobody has seen.</summary>
    [Fact]
    public void What_was_reached_in_an_event_is_paid_once_before_the_next_one()
    {
        StartIn("ladder", firstDay);
        Record.lazyEventTokens = 90;
        Game.Promise("battle", [new Reward(RewardKind.EventTokens, 10)]);
        Assert.Equal((5000, 0, 3, 0), PaidBy("boss"));

        Record.lazyEventFrankensteinScore = 200;
        Game.lazyEventController!.SetClaimFrankensteinRewardRank(1);
        Assert.Equal((0, 20, 0, 0), PaidBy("exchange"));

        Record.dataEvent = EventIconOnMapController.GivenDescription;
        Record.eventItems["exchange@2026-03-05"] = 60;
        Assert.Equal((0, 0, 0, 5), PaidBy("ladder"));
        Assert.Equal((0, 0, 0, 0), PaidBy("crates"));

        Record.lazyEventTokens = 39;
        Assert.True(PaidBy("boss").Cash >= 1000);
        Assert.Equal((0, 0, 0, 0), PaidBy("exchange"));
        Assert.Equal((0, 0, 0, 0), PaidBy("crates"));
        Assert.Equal(9, Record.lazyEventTokens);

        (int Cash, int Gold, int AidKits, int Grenades) PaidBy(string next)
        {
            var (cash, gold, aidKits, grenades) = (Game.gameMoney, Game.payMoney, Game.aidKitCount, Game.grenadesCount);
            StartIn(next, firstDay.AddDays(1));
            Game.KeepPromises();
            return (Game.gameMoney - cash, Game.payMoney - gold, Game.aidKitCount - aidKits, Game.grenadesCount - grenades);
        }
    }

    /// <summary>Fourteen days each, the trial twice as many, and quiet ones between them.</summary>
    [Fact]
    public void Events_come_in_turn_and_each_is_a_new_one()
    {
        var events = EventCalendar.From(firstDay).Take(200).ToList();
        Assert.Equal(200, events.Select(static live => live.Number).Distinct().Count());
        Assert.All(events, static live => Assert.InRange(live.Number, 2, 249));
        for (int i = 1; i < events.Count; i++)
        {
            Assert.Equal(events[i - 1].End.AddDays(3), events[i].FirstDay);
            Assert.Null(EventCalendar.On(events[i].FirstDay.AddTicks(-1)));
            Assert.Equal(events[i].ToString(), EventCalendar.On(events[i].FirstDay)?.ToString());
        }
    }

    /// <summary>On its last morning the last game of the trial still shows hours, which the player has.</summary>
    [Fact]
    public void The_trial_stays_until_the_clock_of_its_last_game_has_run_out()
    {
        var trial = EventCalendar.From(firstDay).First(static live => live.ToString().StartsWith("trial", StringComparison.Ordinal));
        Record.curIndexMission = 10;
        Assert.True(IsOpen(trial.End.AddHours(16)));
        Assert.False(IsOpen(trial.End.AddHours(18)));

        bool IsOpen(DateTime time)
        {
            StartIn(LocalServer.Calendar, time);
            return Game.lazyEventController!.isValidMonkeyEventTimeAndDownloadDone();
        }
    }

    [Fact]
    public void Who_was_not_far_enough_when_an_event_began_hears_nothing_of_it()
    {
        var crates = EventCalendar.From(firstDay).First(static live => live.ToString().StartsWith("crates", StringComparison.Ordinal));
        var ladder = EventCalendar.From(crates.End).First();
        Record.curIndexMission = 9;
        Assert.False(IsOn(crates.FirstDay));
        Record.curIndexMission = 10;
        Assert.False(IsOn(crates.FirstDay.AddDays(5)));
        Assert.True(IsOn(ladder.FirstDay.AddDays(5)));
        Assert.True(IsOn(ladder.FirstDay.AddDays(6)));

        bool IsOn(DateTime day)
        {
            StartIn(LocalServer.Calendar, day);
            return Game.lazyEventController!.isValidEventTime();
        }
    }

    /// <summary>Nothing in the shop waits for an event that never comes.</summary>
    [Fact]
    public void Every_skin_and_glove_of_events_has_a_day()
    {
        const int ByEvent = 3;
        Record.curIndexMission = 10;
        var crates = EventCalendar.From(firstDay).First(static live => live.ToString().StartsWith("crates", StringComparison.Ordinal));
        StartIn(LocalServer.Calendar, crates.FirstDay.AddDays(1));
        var tables = ConfigManager.instance;
        Assert.All(tables.configItemSkin.records.Where(static skin => skin.indexInShop / 100 == ByEvent), static skin => Assert.NotNull(LocalServer.NextWith(skin)));
        Assert.All(tables.configHandSkin.records.Skip(1), glove => Assert.True(LocalServer.NextWith(glove)?.FirstDay > crates.End));
        Assert.Same(LocalServer.Current, LocalServer.NextWith(tables.configItemSkin.GetSkinRecord("XM1014", 4)!));

        StartIn(LocalServer.None, crates.FirstDay);
        Assert.Null(LocalServer.NextWith(ConfigManager.instance.configHandSkin.records[1]));
    }
}
