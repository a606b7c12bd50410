using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Events;

/// <summary>Tests live events from their first day to the next event, as runs with the --events argument have them.</summary>
public class LiveEventTests : GameTest
{
    static readonly DateTime firstDay = new(2026, 3, 5);

    /// <summary>Starts the game on a given day of an event.</summary>
    /// <param name="events">An event that started on its first day, or another value of the --events argument.</param>
    void StartDuring(string events, DateTime now)
    {
        Game.SaveGameLocal();
        RestartGame();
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
        StartDuring(name, firstDay.AddDays(day));
        Assert.Equal(isOn, Game.lazyEventController!.isValidEventTimeAndDownloadDone());
        Assert.False(Game.lazyEventController.isValidMonkeyEventTimeAndDownloadDone());
    }

    [Theory]
    [InlineData("exchange", 12.99, true), InlineData("exchange", 13.99, false), InlineData("crates", 13.99, true)]
    public void Exchange_items_drop_until_the_day_before_the_end_and_crate_coins_until_the_end(string name, double day, bool isDropping)
    {
        StartDuring(name, firstDay.AddDays(day));
        Assert.Equal(isDropping, new EventData(EventIconOnMapController.DescriptionOverride).DropTicksLeft > 0);
    }

    [Theory]
    [InlineData(0, "1;2;3;4;"), InlineData(6.99, "1;2;3;4;"), InlineData(7.99, "2;3;4;"), InlineData(27.99, "4;"), InlineData(28.99, "")]
    public void The_games_of_the_trial_close_one_after_another(double day, string openGames)
    {
        StartDuring("trial", firstDay.AddDays(day));
        Assert.Equal(openGames, ServerConfigManager.instance.GetSellingTypeOfCurrentMinigame());
        Assert.Equal(openGames != "", Game.lazyEventController!.isValidMonkeyEventTimeAndDownloadDone());
    }

    /// <summary>The test waits longer than the timeout of a download. A missing file can then be requested again.</summary>
    [Theory]
    [InlineData(true, HalloweenEventButton.EventState.Ready), InlineData(false, HalloweenEventButton.EventState.NeedDownload)]
    public void A_missing_event_can_be_downloaded_from_the_map(bool isOnServer, HalloweenEventButton.EventState expected)
    {
        StartDuring("crates", firstDay);
        (BundleUtil.abBundles, BundleUtil.requestLoadFromBundles) = (null, false);
        if (!isOnServer)
            DownloadManager.FinishedDownloads.Clear();
        var button = Resources.Template("Prefab/UI/Map/EventTag")!.Create().GetComponent<HalloweenEventButton>()!;
        button.Offer();
        Assert.Equal(HalloweenEventButton.EventState.NeedDownload, button.state);
        button.OnTagClick();
        Assert.Equal(HalloweenEventButton.EventState.Downloading, button.state);
        RunFor(60, frameSeconds: 0.1f);
        Assert.Equal(expected, button.state);
    }

    /// <summary>Progress in an event is restored on its next day, and does not carry over to other events.</summary>
    [Fact]
    public void The_next_event_starts_without_the_old_progress()
    {
        StartDuring("ladder", firstDay);
        (Record.lazyEventTokens, Record.hadGetLoginReward) = (20, true);

        StartDuring("crates", firstDay.AddDays(1));
        Assert.Equal((0, false), (Record.lazyEventTokens, Record.hadGetLoginReward));

        StartDuring("ladder", firstDay.AddDays(2));
        Assert.Equal((20, true), (Record.lazyEventTokens, Record.hadGetLoginReward));
    }

    /// <summary>This includes the coins of a battle whose result screen was never shown.</summary>
    [Fact]
    public void Event_rewards_are_paid_once_before_the_next_event()
    {
        StartDuring("ladder", firstDay);
        Record.lazyEventTokens = 90;
        Game.SavePendingReward("battle", [new Reward(RewardKind.EventTokens, 10)]);
        Assert.Equal((5000, 0, 3, 0), StartNextEvent("boss"));

        Record.lazyEventFrankensteinScore = 200;
        Game.lazyEventController!.SetClaimFrankensteinRewardRank(1);
        Assert.Equal((0, 20, 0, 0), StartNextEvent("exchange"));

        Record.dataEvent = EventIconOnMapController.DescriptionOverride;
        Record.eventItems["exchange@2026-03-05"] = 60;
        Assert.Equal((0, 0, 0, 5), StartNextEvent("ladder"));
        Assert.Equal((0, 0, 0, 0), StartNextEvent("crates"));

        Record.lazyEventTokens = 39;
        Assert.True(StartNextEvent("boss").Cash >= 1000);
        Assert.Equal((0, 0, 0, 0), StartNextEvent("exchange"));
        Assert.Equal((0, 0, 0, 0), StartNextEvent("crates"));
        Assert.Equal(19, Record.lazyEventTokens);

        (int Cash, int Gold, int AidKits, int Grenades) StartNextEvent(string next)
        {
            var (cash, gold, aidKits, grenades) = (Game.gameMoney, Game.payMoney, Game.aidKitCount, Game.grenadesCount);
            StartDuring(next, firstDay.AddDays(1));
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
        StartDuring(name, firstDay);
        var rules = Game.lazyEventController!;
        var exchange = new EventData(EventIconOnMapController.DescriptionOverride);
        float exchangeItems = kills * exchange.droppingRate / 100, coins = 0;
        for (int drop = 0; drop < EventStatics.KILL_ZOMBIE_TOKEN_DROP_RATE?.Length; drop += 2)
            coins += kills * EventStatics.KILL_ZOMBIE_TOKEN_DROP_RATE[drop] * EventStatics.KILL_ZOMBIE_TOKEN_DROP_RATE[drop + 1] / 100f;
        float[] days =
        [
            .. exchange.requireList.Select(row => row.numberEventItem / exchangeItems),
            .. rules.GetListRank().Where(static rank => rank.RandId >= lowestFreeRank).Select(rank => rank.ItemRequired / coins),
            .. rules.GetFrankensteinRewardList().Select(static rank => (float)rank.Score / score),
            name == "crates"
                ? rules.GetTokensCost(LazyEventCrate.EPIC) * rules.GetMaxTimeOpenToGetBigWin(LazyEventCrate.EPIC) / (exchangeItems + questCoins)
                : 0,
        ];
        Assert.InRange(days.Max(), 5, 9);
    }

    /// <summary>An event lasts 14 days, the trial 28. Three days without an event follow.</summary>
    [Fact]
    public void Events_take_turns_and_have_unique_numbers()
    {
        var events = EventCalendar.From(firstDay).Take(200).ToList();
        Assert.Equal(200, events.Select(static liveEvent => liveEvent.Number).Distinct().Count());
        Assert.All(events, static liveEvent => Assert.InRange(liveEvent.Number, 2, 249));
        for (int i = 1; i < events.Count; i++)
        {
            Assert.Equal(events[i - 1].End.AddDays(3), events[i].FirstDay);
            Assert.Null(EventCalendar.GetEvent(events[i].FirstDay.AddTicks(-1)));
            Assert.Equal(events[i].ToString(), EventCalendar.GetEvent(events[i].FirstDay)?.ToString());
        }
    }

    /// <summary>An update may add an event while another is running, on its first day or on its last.</summary>
    [Theory, InlineData(0), InlineData(13)]
    public void A_new_event_comes_next_and_does_not_move_running_ones(int day)
    {
        var before = EventCalendar.From(firstDay).Take(13).Select(Describe).ToList();
        string content = Directory.CreateTempSubdirectory("morvane-").FullName;
        Directory.CreateDirectory(Path.Combine(content, "DataEvents/Live"));
        foreach (string file in LiveEventFile.All.Select(static file => $"Live/{file.Name}.json").Append("eventConfigs.json"))
            File.Copy(Path.Combine(Resources.Folder, "DataEvents", file), Path.Combine(content, "DataEvents", file));
        var update = EventCalendar.From(firstDay).ElementAt(7).FirstDay.AddDays(day);
        File.WriteAllText(Path.Combine(content, "DataEvents/Live/another.json"), $$"""{"SINCE": "{{update:yyyy-MM-dd}}", "FORM": 1}""");
        RestartGame();
        Resources.Folder = content;
        var after = EventCalendar.From(firstDay).Take(15).ToList();
        Assert.Equal(before[..8], after.Take(8).Select(Describe));
        Assert.Equal(["another", .. before[8..].Select(static liveEvent => liveEvent.Name), "another"],
            after.Skip(8).Select(static liveEvent => liveEvent.File.Name));
        Directory.Delete(content, true);

        static (string Name, string Run, int Number, string Prizes) Describe(LiveEvent liveEvent) =>
            (liveEvent.File.Name, $"{liveEvent}", liveEvent.Number,
                liveEvent.File.Describe(EventCalendar.CountRunsBefore(liveEvent.File, liveEvent.FirstDay)).ToJsonString());
    }

    /// <summary>Shows what the file of a new event still lacks.</summary>
    [Fact]
    public void Each_event_of_the_calendar_opens_on_its_first_day_and_is_complete()
    {
        AssertNoFaults(LiveEventFile.All
            .Where(static file => file.HasScreen && (file.Since == null || LiveEventFile.All.Count(other => other.Since == file.Since) > 1))
            .Select(static file => $"{file.Name}: its file needs its own SINCE, the day from which the calendar may choose the event"));
        Record.curIndexMission = 10;
        var names = new Dictionary<int, string>();
        AssertNoFaults(EventCalendar.From(firstDay).Take(EventCalendar.ForecastCount).ToList().SelectMany(liveEvent =>
        {
            StartDuring(LocalServer.Calendar, liveEvent.FirstDay);
            return FindFaults(liveEvent.File, names).Concat(liveEvent.File.IsTrial ? FindFaultsOfGames() : []).Concat(Log.Errors)
                .Select(fault => $"{liveEvent.File.Name}: {fault}").ToList();
        }).Distinct());
    }

    IEnumerable<string> FindFaults(LiveEventFile file, Dictionary<int, string> names)
    {
        var rules = Game.lazyEventController!;
        if (!rules.isValidEventTimeAndDownloadDone() && !rules.isValidMonkeyEventTimeAndDownloadDone()
            && !new EventData(EventIconOnMapController.DescriptionOverride).isActive)
            yield return "the map shows no event. The file needs a FORM: 1 for crates, 2 for a ladder";
        if (!file.IsLazy)
            yield break;
        int name = EventStatics.NameTextId;
        if (QUtil.FindText(name) == null)
            yield return $"there is no text {name}, which NAME_TEXT refers to";
        if (!names.TryAdd(name, file.Name) && names[name] != file.Name)
            yield return $"it has the same name as {names[name]}. The file needs its own NAME_TEXT";
        if (EventStatics.Form == EventForm.FORM1 ? rules.GetTokensCost(LazyEventCrate.CHEAP) <= 0
            : rules.GetListRank() is var ranks && (ranks.Count == 0 || ranks.Exists(rank => rules.GetRewardRank(rank.RandId).Count == 0)))
            yield return "a table of crates or ranks is missing or empty";
        foreach (string sprite in (string[])["EventToken", "EventIcon"])
            if (Atlas.FindContaining(sprite + Atlas.EventSuffix) == null)
                yield return $"there is no sprite {sprite}{Atlas.EventSuffix}, which FULL_UI requires";
    }

    static IEnumerable<string> FindFaultsOfGames()
    {
        foreach (var info in EventStatics.miniEventInfos.Where(static info => info.form != (int)MiniEventForm.Form3))
        {
            var game = (MiniEventGameplay)info.gameplay;
            if (CrossbowMode.Of(game) is not { Battles.count: > 0 } mode)
                yield return $"{game} in MINI_EVENT_INFO has no CrossbowMode with battles";
            else if (QUtil.FindText(mode.Texts.Name) == null || QUtil.FindText(mode.Texts.Rules) == null)
                yield return $"the name or the rules of {game} have no text: {mode.Texts}";
            if (Atlas.FindContaining($"MiniEvent{(int)game}") == null)
                yield return $"there is no sprite MiniEvent{(int)game}, for {game}";
        }
    }

    [Fact]
    public void An_event_started_by_argument_pays_at_its_end()
    {
        StartDuring("ladder", firstDay);
        Record.lazyEventTokens = 100;
        int before = Game.gameMoney;
        for (int start = 0; start < 2; start++)
        {
            StartDuring("ladder", firstDay.AddDays(14 + start));
            Game.PayPendingRewards();
            Assert.Equal(before + 5000, Game.gameMoney);
        }
    }

    /// <summary>A damaged disk must neither end an event early nor cost the player coins.</summary>
    [Fact]
    public void A_truncated_event_file_is_logged_and_changes_no_event()
    {
        StartDuring("ladder", firstDay);
        string lastEvent = Preferences.GetText("lastEvent"), content = Directory.CreateTempSubdirectory("morvane-").FullName;
        Directory.CreateDirectory(Path.Combine(content, "DataEvents/Live"));
        foreach (string file in (string[])["eventConfigs.json", "Live/ladder.json", "Live/boss.json"])
            File.Copy(Path.Combine(Resources.Folder, "DataEvents", file), Path.Combine(content, "DataEvents", file));
        using (var boss = File.OpenWrite(Path.Combine(content, "DataEvents/Live/boss.json")))
            boss.SetLength(boss.Length / 2);
        Game.SaveGameLocal();
        RestartGame();
        Resources.Folder = content;
        LocalServer.Start(LocalServer.Calendar);
        LocalServer.Open();
        Assert.StartsWith("DataEvents/Live/boss cannot be read", Assert.Single(Log.Errors));
        Assert.Equal((lastEvent, null), (Preferences.GetText("lastEvent"), LocalServer.Current));
        Directory.Delete(content, true);
    }

    /// <summary>In most time zones, the last game of the trial still shows some hours after its last day, which the player must have.</summary>
    [Fact]
    public void The_trial_stays_open_until_the_countdown_of_its_last_game_ends()
    {
        var trial = EventCalendar.From(firstDay).First(static liveEvent => liveEvent.ToString().StartsWith("trial", StringComparison.Ordinal));
        Record.curIndexMission = 10;
        Assert.True(IsOpen(trial.End.AddHours(-1)));
        var server = ServerConfigManager.instance;
        var end = Clock.UtcNow.AddTicks(server.GetMiniGame(MiniEventWeek.Week4).timeToEnd.ToFileTime() - server.lServerTime);
        Assert.True(IsOpen(end.AddMinutes(-1)));
        Assert.False(IsOpen(end.AddMinutes(1)));

        bool IsOpen(DateTime time)
        {
            StartDuring(LocalServer.Calendar, time);
            return Game.lazyEventController!.isValidMonkeyEventTimeAndDownloadDone();
        }
    }

    [Fact]
    public void A_player_who_unlocks_events_sees_the_running_one_at_the_next_start()
    {
        var crates = EventCalendar.From(firstDay).First(static liveEvent => liveEvent.ToString().StartsWith("crates", StringComparison.Ordinal));
        Record.curIndexMission = 10;
        ControlMap2D.AddMissionToData(10, 3, 5);
        Assert.False(IsOn(crates.FirstDay));
        Record.dicMission.Clear();              // mission 10 has been won
        Assert.True(IsOn(crates.FirstDay.AddDays(5)));
        Record.curIndexMission = 9;             // an older save was loaded
        Assert.True(IsOn(crates.FirstDay.AddDays(6)));
        Assert.False(IsOn(EventCalendar.From(crates.ClosingTime).First().FirstDay));

        bool IsOn(DateTime day)
        {
            StartDuring(LocalServer.Calendar, day);
            return Game.lazyEventController!.isValidEventTime();
        }
    }

    /// <summary>The shop must not refer to an event that never takes place.</summary>
    [Fact]
    public void Every_event_skin_and_glove_is_available_in_some_event()
    {
        const int EventGroup = 3;
        Record.curIndexMission = 10;
        var crates = EventCalendar.From(firstDay).First(static liveEvent => liveEvent.ToString().StartsWith("crates", StringComparison.Ordinal));
        StartDuring(LocalServer.Calendar, crates.FirstDay.AddDays(1));
        var tables = ConfigManager.instance;
        Assert.All(tables.configItemSkin.records.Where(static skin => skin.indexInShop / 100 == EventGroup),
            static skin => Assert.NotNull(LocalServer.FindNextWith(skin)));
        Assert.All(tables.configHandSkin.records.Skip(1), glove => Assert.True(LocalServer.FindNextWith(glove)?.FirstDay > crates.End));
        Assert.Same(LocalServer.Current,
            LocalServer.FindNextWith(tables.configItemSkin.GetSkinRecord(EventStatics.eventFarmGun, EventStatics.eventFarmSkinId)!));

        StartDuring(LocalServer.None, crates.FirstDay);
        Assert.Null(LocalServer.FindNextWith(ConfigManager.instance.configHandSkin.records[1]));
    }
}
