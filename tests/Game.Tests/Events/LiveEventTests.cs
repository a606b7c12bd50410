using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Events;

/// <summary>Tests live events from their first day to the next event, as runs with the --events argument have them.</summary>
public class LiveEventTests : GameRun
{
    static readonly DateTime firstDay = new(2026, 3, 5);

    /// <summary>Starts the game on a given day of an event.</summary>
    /// <param name="events">An event that started on its first day, or another value of the --events argument.</param>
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
    [InlineData("exchange", 12.99, true), InlineData("exchange", 13.99, false), InlineData("crates", 13.99, true)]
    public void Exchange_items_drop_until_the_day_before_the_end_and_crate_coins_until_the_end(string name, double day, bool isDropping)
    {
        StartIn(name, firstDay.AddDays(day));
        Assert.Equal(isDropping, new EventData(EventIconOnMapController.GivenDescription).LeftToDrop > 0);
    }

    [Theory]
    [InlineData(0, "1;2;3;4;"), InlineData(6.99, "1;2;3;4;"), InlineData(7.99, "2;3;4;"), InlineData(27.99, "4;"), InlineData(28.99, "")]
    public void The_games_of_the_trial_close_one_after_another(double day, string open)
    {
        StartIn("trial", firstDay.AddDays(day));
        Assert.Equal(open, ServerConfigManager.instance.GetSellingTypeOfCurrentMinigame());
        Assert.Equal(open != "", Game.lazyEventController!.isValidMonkeyEventTimeAndDownloadDone());
    }

    /// <summary>The test waits longer than the timeout of a download. A missing file can then be requested again.</summary>
    [Theory]
    [InlineData(true, HalloweenEventButton.EventState.Ready), InlineData(false, HalloweenEventButton.EventState.NeedDownload)]
    public void A_missing_event_can_be_downloaded_from_the_map(bool isOnServer, HalloweenEventButton.EventState then)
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

    /// <summary>Progress in an event is restored on its next day, and does not carry over to other events.</summary>
    [Fact]
    public void The_next_event_starts_without_the_old_progress()
    {
        StartIn("ladder", firstDay);
        (Record.lazyEventTokens, Record.hadGetLoginReward) = (20, true);

        StartIn("crates", firstDay.AddDays(1));
        Assert.Equal((0, false), (Record.lazyEventTokens, Record.hadGetLoginReward));

        StartIn("ladder", firstDay.AddDays(2));
        Assert.Equal((20, true), (Record.lazyEventTokens, Record.hadGetLoginReward));
    }

    /// <summary>This includes the coins of a battle whose result screen was never shown.</summary>
    [Fact]
    public void Event_rewards_are_paid_once_before_the_next_event()
    {
        StartIn("ladder", firstDay);
        Record.lazyEventTokens = 90;
        Game.SavePendingReward("battle", [new Reward(RewardKind.EventTokens, 10)]);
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
        Assert.Equal(19, Record.lazyEventTokens);

        (int Cash, int Gold, int AidKits, int Grenades) PaidBy(string next)
        {
            var (cash, gold, aidKits, grenades) = (Game.gameMoney, Game.payMoney, Game.aidKitCount, Game.grenadesCount);
            StartIn(next, firstDay.AddDays(1));
            Game.PayPendingRewards();
            Game.SaveGame();                        // as at the end of a frame
            return (Game.gameMoney - cash, Game.payMoney - gold, Game.aidKitCount - aidKits, Game.grenadesCount - grenades);
        }
    }

    /// <summary>Several crates are opened at once when their event has ended, before the player owns their skin.</summary>
    [Fact]
    public void Duplicate_skins_in_late_prizes_are_paid_in_gold()
    {
        var skin = Reward.OfSkin(RewardKind.GunWithSkin, 4, 5);
        int before = Game.payMoney;
        Game.SavePendingEventReward("crates", TextId.Exchange, [skin, new(RewardKind.Gold, 1), new(RewardKind.Gold, 1), skin]);
        Game.PayPendingRewards();
        Assert.True(Game.HasSkin("P90", 5));
        Assert.Equal(before + 2 + 150, Game.payMoney);
    }

    /// <summary>
    /// Twenty minutes per day give about 350 kills, 200 points of the boss challenge and 60 coins from quests, as measured
    /// by tests/Balance. Ten days of an event must suffice, because players miss some.
    /// </summary>
    [Theory]
    [InlineData("crates"), InlineData("ladder"), InlineData("boss"), InlineData("exchange")]
    public void The_last_free_prize_takes_most_of_an_event_but_allows_for_missed_days(string name)
    {
        const int kills = 350, score = 200, questCoins = 60, lowestFreeRank = 4;
        StartIn(name, firstDay);
        var rules = Game.lazyEventController!;
        var exchange = new EventData(EventIconOnMapController.GivenDescription);
        float things = kills * exchange.droppingRate / 100, coins = 0;
        for (int drop = 0; drop < EventStatics.KILL_ZOMBIE_TOKEN_DROP_RATE?.Length; drop += 2)
            coins += kills * EventStatics.KILL_ZOMBIE_TOKEN_DROP_RATE[drop] * EventStatics.KILL_ZOMBIE_TOKEN_DROP_RATE[drop + 1] / 100f;
        float[] days =
        [
            .. exchange.requireList.Select(row => row.numberEventItem / things),
            .. rules.GetListRank().Where(static rank => rank.RandId >= lowestFreeRank).Select(rank => rank.ItemRequired / coins),
            .. rules.GetFrankensteinRewardList().Select(static rank => (float)rank.Score / score),
            name == "crates" ? rules.GetTokensCost(LazyEventCrate.EPIC) * rules.GetMaxTimeOpenToGetBigWin(LazyEventCrate.EPIC) / (things + questCoins) : 0,
        ];
        Assert.InRange(days.Max(), 5, 9);
    }

    /// <summary>An event lasts 14 days, the trial 28. Three days without an event follow.</summary>
    [Fact]
    public void Events_take_turns_and_have_unique_numbers()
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

    /// <summary>An update may add an event while another is running, on its first day or on its last.</summary>
    [Theory, InlineData(0), InlineData(13)]
    public void A_new_event_comes_next_and_does_not_move_running_ones(int day)
    {
        var known = EventCalendar.From(firstDay).Take(13).Select(Identity).ToList();
        string content = Directory.CreateTempSubdirectory("morvane-").FullName;
        Directory.CreateDirectory(Path.Combine(content, "DataEvents/Live"));
        foreach (string file in LiveEventFile.All.Select(static file => $"Live/{file.Name}.json").Append("eventConfigs.json"))
            File.Copy(Path.Combine(Resources.Folder, "DataEvents", file), Path.Combine(content, "DataEvents", file));
        var update = EventCalendar.From(firstDay).ElementAt(7).FirstDay.AddDays(day);
        File.WriteAllText(Path.Combine(content, "DataEvents/Live/another.json"), $$"""{"SINCE": "{{update:yyyy-MM-dd}}", "FORM": 1}""");
        Start();
        Resources.Folder = content;
        var now = EventCalendar.From(firstDay).Take(15).ToList();
        Assert.Equal(known[..8], now.Take(8).Select(Identity));
        Assert.Equal(["another", .. known[8..].Select(static live => live.Name), "another"], now.Skip(8).Select(static live => live.File.Name));
        Directory.Delete(content, true);

        static (string Name, string Run, int Number, string Prizes) Identity(LiveEvent live) =>
            (live.File.Name, $"{live}", live.Number, live.File.Describe(EventCalendar.RunsBefore(live.File, live.FirstDay)).ToJsonString());
    }

    /// <summary>Shows what the file of a new event still lacks.</summary>
    [Fact]
    public void Each_event_of_the_calendar_opens_on_its_first_day_and_is_complete()
    {
        Sound(LiveEventFile.All.Where(static file => file.HasScreen && (file.Since == null || LiveEventFile.All.Count(other => other.Since == file.Since) > 1))
            .Select(static file => $"{file.Name}: its file needs a SINCE of its own, a day on which players have it"));
        Record.curIndexMission = 10;
        var names = new Dictionary<int, string>();
        Sound(EventCalendar.From(firstDay).Take(EventCalendar.ForecastCount).ToList().SelectMany(live =>
        {
            StartIn(LocalServer.Calendar, live.FirstDay);
            return FaultsOf(live.File, names).Concat(live.File.IsTrial ? FaultsOfGames() : []).Concat(Log.Errors)
                .Select(fault => $"{live.File.Name}: {fault}").ToList();
        }).Distinct());
    }

    IEnumerable<string> FaultsOf(LiveEventFile file, Dictionary<int, string> names)
    {
        var rules = Game.lazyEventController!;
        if (!rules.isValidEventTimeAndDownloadDone() && !rules.isValidMonkeyEventTimeAndDownloadDone()
            && !new EventData(EventIconOnMapController.GivenDescription).isActive)
            yield return "nothing opens on the map. Its file needs a FORM, 1 for crates or 2 for a ladder";
        if (!file.IsLazy)
            yield break;
        int name = EventStatics.NameText;
        if (QUtil.FindText(name) == null)
            yield return $"there is no text {name}, its NAME_TEXT";
        if (!names.TryAdd(name, file.Name) && names[name] != file.Name)
            yield return $"it is called like {names[name]}. Its file needs a NAME_TEXT";
        if (EventStatics.Form == EventForm.FORM1 ? rules.GetTokensCost(LazyEventCrate.CHEAP) <= 0
            : rules.GetListRank() is var ranks && (ranks.Count == 0 || ranks.Exists(rank => rules.GetRewardRank(rank.RandId).Count == 0)))
            yield return "a table of its crates or ranks is missing or empty";
        foreach (string sprite in (string[])["EventToken", "EventIcon"])
            if (Atlas.With(sprite + Atlas.Dress) == null)
                yield return $"there is no sprite {sprite}{Atlas.Dress}, which FULL_UI asks for";
    }

    static IEnumerable<string> FaultsOfGames()
    {
        foreach (var terms in EventStatics.miniEventInfos.Where(static terms => terms.form != (int)MiniEventForm.Form3))
        {
            var game = (MiniEventGameplay)terms.gameplay;
            if (CrossbowMode.Of(game) is not { Battles.count: > 0 } mode)
                yield return $"no CrossbowMode with battles is played as {game}, which MINI_EVENT_INFO names";
            else if (QUtil.FindText(mode.Texts.Name) == null || QUtil.FindText(mode.Texts.Rules) == null)
                yield return $"{mode.Texts} are no texts for the name and the rules of {game}";
            if (Atlas.With($"MiniEvent{(int)game}") == null)
                yield return $"there is no sprite MiniEvent{(int)game}, the picture of {game}";
        }
    }

    [Fact]
    public void An_event_started_by_argument_pays_at_its_end()
    {
        StartIn("ladder", firstDay);
        Record.lazyEventTokens = 100;
        int before = Game.gameMoney;
        for (int start = 0; start < 2; start++)
        {
            StartIn("ladder", firstDay.AddDays(14 + start));
            Game.PayPendingRewards();
            Assert.Equal(before + 5000, Game.gameMoney);
        }
    }

    /// <summary>A damaged disk must neither end an event early nor cost the player coins.</summary>
    [Fact]
    public void A_truncated_event_file_is_logged_and_changes_no_event()
    {
        StartIn("ladder", firstDay);
        string met = Preferences.GetText("lastEvent"), content = Directory.CreateTempSubdirectory("morvane-").FullName;
        Directory.CreateDirectory(Path.Combine(content, "DataEvents/Live"));
        foreach (string file in (string[])["eventConfigs.json", "Live/ladder.json", "Live/boss.json"])
            File.Copy(Path.Combine(Resources.Folder, "DataEvents", file), Path.Combine(content, "DataEvents", file));
        using (var boss = File.OpenWrite(Path.Combine(content, "DataEvents/Live/boss.json")))
            boss.SetLength(boss.Length / 2);
        Game.SaveGameLocal();
        Start();
        Resources.Folder = content;
        LocalServer.Start(LocalServer.Calendar);
        LocalServer.Open();
        Assert.StartsWith("DataEvents/Live/boss cannot be read", Assert.Single(Log.Errors));
        Assert.Equal((met, null), (Preferences.GetText("lastEvent"), LocalServer.Current));
        Directory.Delete(content, true);
    }

    /// <summary>On its last morning, the last game of the trial still shows some hours, which the player must have.</summary>
    [Fact]
    public void The_trial_stays_open_until_the_countdown_of_its_last_game_ends()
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
    public void A_player_who_unlocks_events_sees_the_running_one_at_the_next_start()
    {
        var crates = EventCalendar.From(firstDay).First(static live => live.ToString().StartsWith("crates", StringComparison.Ordinal));
        Record.curIndexMission = 10;
        ControlMap2D.AddMissionToData(10, 3, 5);
        Assert.False(IsOn(crates.FirstDay));
        Record.dicMission.Clear();              // mission 10 has been won
        Assert.True(IsOn(crates.FirstDay.AddDays(5)));
        Record.curIndexMission = 9;             // an older save was loaded
        Assert.True(IsOn(crates.FirstDay.AddDays(6)));
        Assert.False(IsOn(EventCalendar.From(crates.Closing).First().FirstDay));

        bool IsOn(DateTime day)
        {
            StartIn(LocalServer.Calendar, day);
            return Game.lazyEventController!.isValidEventTime();
        }
    }

    /// <summary>The shop must not refer to an event that never takes place.</summary>
    [Fact]
    public void Every_event_skin_and_glove_is_available_in_some_event()
    {
        const int ByEvent = 3;
        Record.curIndexMission = 10;
        var crates = EventCalendar.From(firstDay).First(static live => live.ToString().StartsWith("crates", StringComparison.Ordinal));
        StartIn(LocalServer.Calendar, crates.FirstDay.AddDays(1));
        var tables = ConfigManager.instance;
        Assert.All(tables.configItemSkin.records.Where(static skin => skin.indexInShop / 100 == ByEvent), static skin => Assert.NotNull(LocalServer.NextWith(skin)));
        Assert.All(tables.configHandSkin.records.Skip(1), glove => Assert.True(LocalServer.NextWith(glove)?.FirstDay > crates.End));
        Assert.Same(LocalServer.Current, LocalServer.NextWith(tables.configItemSkin.GetSkinRecord(EventStatics.eventFarmGun, EventStatics.eventFarmSkinId)!));

        StartIn(LocalServer.None, crates.FirstDay);
        Assert.Null(LocalServer.NextWith(ConfigManager.instance.configHandSkin.records[1]));
    }
}
