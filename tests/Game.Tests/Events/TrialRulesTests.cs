using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Events;

/// <summary>Tests the daily tickets and crates of the crossbow trial.</summary>
public class TrialRulesTests : GameTest
{
    const long Hour = TimeSpan.TicksPerHour;

    static readonly ConfigForm3GachaBoxRecord box = new()
    {
        BoxType = 2, freebytime = 60, maxfree = 3, freebykillzombies = 50, zombiestepbystep = 25, maxzombie = 100
    };

    readonly MiniEventStoreData progress = new();

    /// <summary>Creates the settings of a game. Only the games of the forms 1 and 2 sell tickets.</summary>
    static MiniEventInfo CreateGame(int week, int form, int ticketsPerDay) => form <= 2
        ? new(week, form, gameplay: form, ticketsPerDay, maxtimebuy: 3, price: 20, ticketonetimebuy: 3)
        : new(week, form, gameplay: form, ticketsPerDay, maxtimebuy: 0, price: 0, ticketonetimebuy: 0);

    [Fact]
    public void Free_crates_accumulate_up_to_a_maximum()
    {
        Assert.Equal(1, progress.GetTotalFreeOpen(box, 0));
        Assert.Equal([1, 2, 3, 3], new[] { Hour - 1, Hour, 2 * Hour, 9 * Hour }.Select(now => progress.GetTotalFreeOpen(box, now)));
        long now = 9 * Hour;
        progress.UseFreeOpening(box, now);
        Assert.Equal([2, 2, 3], new[] { now, now + Hour - 1, now + Hour }.Select(later => progress.GetTotalFreeOpen(box, later)));
        progress.UseFreeOpening(box, now);
        progress.UseFreeOpening(box, now);
        Assert.Equal((0, 1), (progress.GetTotalFreeOpen(box, now), progress.GetTotalFreeOpen(box, now + Hour)));
    }

    [Fact]
    public void Crate_openings_are_counted_by_type_and_get_more_expensive_within_a_day()
    {
        int[] kills = [.. Enumerable.Range(0, 4).Select(_ =>
        {
            int requiredKills = progress.GetRequiredZombies(box);
            progress.CountOpening(2, MiniEventGachaOpenType.FreeByKillZombie);
            return requiredKills;
        })];
        Assert.Equal([50, 75, 100, 100], kills);
        Assert.Equal(1, progress.CountOpening(2, MiniEventGachaOpenType.PriceGold));
        Assert.Equal([210404, 220101], progress.rankclaimed);       // four openings of crate 2 for kills, and one for gold
        progress.ResetDailyOpenings();
        Assert.Equal((50, 2), (progress.GetRequiredZombies(box), progress.CountOpening(2, MiniEventGachaOpenType.PriceGold)));
        for (int i = 0; i < 200; i++)
            progress.CountOpening(2, MiniEventGachaOpenType.PriceGold);
        Assert.Equal([210400, 229999], progress.rankclaimed);
    }

    [Fact]
    public void A_new_day_refills_tickets_and_adds_bullseye_tickets()
    {
        Game.lazyEventController = new SceneObject("Event").AddComponent<LazyEventController>();
        EventStatics.miniEventInfos =
        [
            CreateGame(week: 1, form: 1, ticketsPerDay: 5), CreateGame(week: 2, form: 2, ticketsPerDay: 5),
            CreateGame(week: 3, form: 3, ticketsPerDay: 0), CreateGame(week: 4, form: 4, ticketsPerDay: 5),
        ];
        Record.crossbowminieventdata = [new() { ticket = 7, buytime = 3 }, new() { ticket = 2 }, new() { ticket = 1 }, new() { ticket = 3 }];
        EventGunTrial.MonkeyEventResetDaily();
        Assert.Equal([7, 5, 1, 3], Record.crossbowminieventdata.Select(static game => game.ticket));
        Assert.Equal(0, Record.crossbowminieventdata[0].buytime);
        ServerConfigManager.instance.miniGames[3].isVisible = true;
        EventGunTrial.MonkeyEventResetDaily();
        Assert.Equal(8, Record.crossbowminieventdata[3].ticket);
    }

    /// <summary>Midnight passes while the game runs, but the daily gift comes only at the next start.</summary>
    [Fact]
    public void Daily_tickets_are_added_once_when_the_countdown_ends()
    {
        Game.lazyEventController = new SceneObject("Event").AddComponent<LazyEventController>();
        EventStatics.miniEventInfos = [CreateGame(week: 1, form: 4, ticketsPerDay: 5)];
        Record.crossbowminieventdata = [new() { ticket = 1 }];
        var server = ServerConfigManager.instance;
        server.miniGames[0].isVisible = true;
        EventGunTrial.StartDay();
        Assert.Equal(6, Record.crossbowminieventdata[0].ticket);
        server.lServerTimeFromStartUp += TimeSpan.TicksPerDay;
        for (int check = 0; check < 3; check++)
            EventGunTrial.StartDay();
        Assert.Equal(11, Record.crossbowminieventdata[0].ticket);
        Game.SaveGameLocal();
        RestartGame();
        Assert.NotEqual(0, Game.dayOfTrialTickets);
    }

    [Fact]
    public void Progress_is_stored_by_the_week_of_a_mini_event_not_by_its_position()
    {
        Game.lazyEventController = new SceneObject("Event").AddComponent<LazyEventController>();
        EventStatics.miniEventInfos =
        [
            CreateGame(week: 3, form: 1, ticketsPerDay: 5),
            CreateGame(week: 0, form: 1, ticketsPerDay: 9),
            CreateGame(week: 1, form: 2, ticketsPerDay: 4)
        ];
        Game.AddMonkeyEventTicketFromIAP(2, 1);
        Assert.Equal([4, 0, 7], Record.crossbowminieventdata.Select(static game => game.ticket));
        Record.crossbowminieventdata[2].ticket = 1;
        EventGunTrial.MonkeyEventResetDaily();
        Assert.Equal([4, 0, 5], Record.crossbowminieventdata.Select(static game => game.ticket));
    }

    [Fact]
    public void Unclaimed_ranks_are_paid_once_when_their_game_has_closed()
    {
        Game.lazyEventController = new SceneObject("Event").AddComponent<LazyEventController>();
        EventStatics.miniEventInfos = [CreateGame(week: 1, form: 1, ticketsPerDay: 5), CreateGame(week: 2, form: 2, ticketsPerDay: 5)];
        EventStatics.monkeyEventGunName = "Crossbow 001";
        Record.crossbowminieventdata = [new() { token = 130, rankclaimed = [2] }, new() { token = 9 }];
        ServerConfigManager.instance.miniGames[0].isVisible = true;
        int before = Game.gameMoney;
        Pay();
        Assert.Equal(before, Game.gameMoney);
        ServerConfigManager.instance.miniGames[0].isVisible = false;
        Pay();
        Pay();
        Assert.Equal(before + 1000, Game.gameMoney);
        Assert.Equal([2, 1], Record.crossbowminieventdata[0].rankclaimed);

        void Pay()
        {
            EventGunTrial.SaveUnclaimedRewards();
            Game.PayPendingRewards();
        }
    }

    /// <summary>The first free one by time, those for 120 and then for 150 kills, and one for three tickets.</summary>
    [Fact]
    public void Earned_crates_are_opened_once_when_their_game_has_closed()
    {
        Game.lazyEventController = new SceneObject("Event").AddComponent<LazyEventController>();
        EventStatics.miniEventInfos = [CreateGame(week: 3, form: 3, ticketsPerDay: 0)];
        EventStatics.monkeyEventGunName = "Crossbow 001";
        Record.crossbowminieventdata = [new(), new(), new() { token = 270, ticket = 4, timenextfree = new() { [1] = 900 } }];
        var crates = Record.crossbowminieventdata[2];
        for (int start = 0; start < 2; start++)
        {
            EventGunTrial.SaveUnclaimedRewards();
            Game.AddMonkeyEventZombieKillFromBattle(500);
            Assert.Equal((20, 1, 4), (crates.token, crates.ticket, crates.rankclaimed!.Sum(static count => count / 100 % 100)));
        }
    }

    [Fact]
    public void Killing_a_whole_horde_reaches_the_highest_rank_of_the_hunt()
    {
        var tables = ConfigManager.instance;
        int highest = tables.configEventGunTrialItemRequiredForm2.GetListRank().Max(static rank => rank.ItemRequired);
        var hordes = tables.configMissionCrossbowTrialZombie.records.GroupBy(static row => row.Mission)
            .Select(horde => horde.Sum(row => row.Number * tables.configCrossbowZombieScore.GetScoreByZombieId(row.IDZombie / 1000))).ToList();
        Assert.All(hordes, score => Assert.InRange(score, highest, highest * 1.2));
    }

    /// <summary>Before and after a battle, and after a restart in between. What was reached also counts on later days.</summary>
    [Fact]
    public void The_hunt_pays_the_rewards_that_its_list_has_shown()
    {
        Game.lazyEventController = new SceneObject("Event").AddComponent<LazyEventController>();
        EventStatics.miniEventInfos = [CreateGame(week: 1, form: 2, ticketsPerDay: 5)];
        Record.crossbowminieventdata = [new()];
        var hunt = Record.crossbowminieventdata[0];
        var days = Enumerable.Range(0, 20).Select(_ => GetPrizesAfter(days: 1)).ToList();
        Assert.InRange(days.Distinct().Count(), 10, 20);

        hunt.token = 1000;
        Assert.Equal(days[^1], GetPrizesAfter(days: 3));
        hunt.rankclaimed = [.. Ranks.Select(static rank => (int)rank.RandId)];
        Assert.NotEqual(days[^1], GetPrizesAfter(days: 1));
    }

    static List<ConfigEventGunTrialItemRequiredRecord> Ranks => ConfigManager.instance.configEventGunTrialItemRequiredForm2.GetListRank();

    static string GetPrizesAfter(int days)
    {
        for (; days > 0; days--)
        {
            ServerConfigManager.instance.lServerTimeFromStartUp += TimeSpan.TicksPerDay;
            EventGunTrial.StartDay();
        }
        return string.Join(' ', Ranks.SelectMany(static rank => EventGunTrialItem.PrizesOf(rank, 2)).Select(static prize => $"{prize.id}x{prize.number}"));
    }
}
