using DataNetworkTransfer;
using Morvane.Engine;
using QProject;

namespace Morvane.Balance;

/// <summary>How a simulated player plays.</summary>
/// <param name="Minutes">Minutes per day, in battles and between them.</param>
/// <param name="Videos">Videos watched per day for gold.</param>
/// <param name="Pays">Whether the player buys the pack of daily gold each week.</param>
/// <param name="Events">Whether the player takes part in the live events of the calendar.</param>
/// <param name="EveryNthDay">Plays only on every n-th day of an event, and never between events; 0 to play every day.</param>
sealed record Habits(int Minutes, int Videos, bool Pays, bool Events, int EveryNthDay);

/// <summary>
/// Simulates one day of a player: fights until the time is up, claims quests and achievements, watches the videos and spends
/// the gold. Prints one line with the result.
/// </summary>
sealed class DaySimulation : Component
{
    /// <summary>Seconds per battle that a person spends on the map and the equipment; the automatic player needs none.</summary>
    const float SecondsBetweenBattles = 20;

    /// <summary>Gold that is kept for a revive.</summary>
    const int ReservedGold = 60;

    const string WeeklyPack = "r.undead.pdialygold";

    static readonly BoostItems[] permanentBoosts = [BoostItems.DoubleGold, BoostItems.NeverReload, BoostItems.NoLimitBullet, BoostItems.NeverRepair];

    [Runtime] public int day;
    [Runtime] public Habits habits = new(20, 0, false, false, 0);
    [Runtime] public TextWriter output = Console.Out;
    [Runtime] public CurrencyLedger ledger = new();
    [Runtime] public BattlesPerRank battlesPerRank = new();

    readonly EventPlayer eventPlayer = new();
    readonly List<int> lostBattles = [];
    int battles, wins;
    bool isFighting, hasEnded;

    /// <param name="player">The profile folder to continue; null to start with a new player.</param>
    public static void Play(int days, DateTime start, Habits habits, int seed, string? player)
    {
        string profile = player ?? Directory.CreateTempSubdirectory("balance").FullName;
        var (output, ledger, battlesPerRank) = (Console.Out, new CurrencyLedger(), new BattlesPerRank());
        output.WriteLine("day\tbattles\twon\tlost\trank\tmission\tgun\tlevel\tcash\tgold\tgold earned\tbought\tevent");
        Console.SetOut(ledger);
        int day = 0;
        foreach (var date in GetDates(start, habits).Take(days))
        {
            day++;
            new HeadlessHost(new HostOptions { Seed = 1000 * seed + day, Profile = profile, StartDate = date.AddHours(18), Trace = true }).Run(() =>
            {
                GameStart.Open(new GameOptions { Auto = true, Events = habits.Events ? LocalServer.Calendar : null });
                SceneObject.FindFirst<GameDriver>()!.neverSkipsQuests = true;
                var simulation = new SceneObject("DaySimulation") { KeepAcrossScenes = true }.AddComponent<DaySimulation>();
                (simulation.day, simulation.habits, simulation.output, simulation.ledger, simulation.battlesPerRank) =
                    (day, habits, output, ledger, battlesPerRank);
            });
        }
        Console.SetOut(output);
        ledger.Print(output);
        battlesPerRank.Print(output);
        if (player == null)
            Directory.Delete(profile, recursive: true);
    }

    /// <summary>
    /// Returns the days on which the player plays. The first day is always included, because new
    /// players cannot take part in an event yet.
    /// </summary>
    static IEnumerable<DateTime> GetDates(DateTime start, Habits habits)
    {
        for (var date = start; ; date = date.AddDays(1))
            if (habits.EveryNthDay == 0 || date == start
                || EventCalendar.GetEvent(date) is { } liveEvent && (date - liveEvent.FirstDay).Days % habits.EveryNthDay == 0)
                yield return date;
    }

    protected override void OnFrame()
    {
        if (hasEnded || SceneObject.FindFirst<QSystem>() == null)
            return;
        bool isInBattle = Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && Game.isGameStarted && !Game.isGameEnded;
        if (isFighting && !isInBattle && Game.isGameEnded)
        {
            battles++;
            battlesPerRank.CountBattle();
            wins += Game.IsWin ? 1 : 0;
            if (!Game.IsWin && Game.Mode.IsCampaign)
                lostBattles.Add(Battle.currBattle!.battleInfoID);
        }
        isFighting = isInBattle;
        eventPlayer.Update();
        if (Clock.RealTime + SecondsBetweenBattles * battles < habits.Minutes * 60 || Game.gameCurState != GameState.GAME_STATE_MAP)
            return;
        hasEnded = true;
        ClaimAwards();
        string eventSummary = eventPlayer.ClaimRewards();
        for (int video = 0; video < habits.Videos; video++)
            Game.Grant(new Reward(RewardKind.Gold, AdsManager.GoldPerVideo), "video");
        string bought = SpendGold();
        var (gun, level) = Record.inventory.Where(static gun => Game.CheckHaveGun(gun.Key)).MaxBy(static gun => GetPower(gun.Key, gun.Value));
        output.WriteLine(string.Join('\t', day, battles, wins, string.Join(' ', lostBattles), Game.level, Record.curIndexMission,
            Tables.configItem.GetPicNameFromID(gun), level, Game.gameMoney, Game.payMoney,
            ledger.GetTotal("Gold"), bought, eventSummary));
        foreach (string error in Log.Errors)
            output.WriteLine($"{day}\tERROR {error}");
        Host.Current!.Quit();
    }

    static float GetPower(int gun, int level) =>
        Tables.configUpgradeItem.GetConfigByIdLevel(gun, level) is { } row ? Tables.configUpgradeItem.GetWeaponPower(row) : 0;

    static void ClaimAwards()
    {
        foreach (var quest in Record.dailyQuestData.ToList())
            Game.dailyQuestManager!.Claim(quest);
        Game.dailyQuestManager!.ClaimBigReward();
        Game.achievementManager!.CheckProperty(AchievementType.ReachRank, Game.level);
        foreach (var kind in Record.currAchievementData!.Keys.ToList())
            while (QAchievementManager.GetClaimable(kind) is { } award)
            {
                Record.listAchievedId!.Add(award.achievementId);
                Record.currAchievementData[kind] = 0;
                Game.Grant(new Reward(RewardKind.Gold, award.rewardGold), "achievement");
            }
    }

    /// <summary>
    /// Spends the gold. Players who pay or watch videos first buy the next gun before they reach its
    /// rank. All players then buy permanent boosts.
    /// </summary>
    string SpendGold()
    {
        var bought = new List<string>();
        if (habits.Pays && day % 7 == 1)
            PaymentController.instance.ApplyPurchaseItemText(WeeklyPack);
        if (habits.Pays || habits.Videos > 0)
            foreach (var gun in Tables.configItem.Where(static gun => gun.levelUnlock > Game.level && !Game.CheckHaveGun(gun.idItem))
                .OrderBy(static gun => gun.levelUnlock))
            {
                if (!TryPay(gun.priceUnlock))
                    break;
                Game.Grant(new Reward(RewardKind.Gun, gun.idItem, 1), "gold");
                bought.Add($"{gun.picName} at rank {Game.level} of {gun.levelUnlock}");
            }
        foreach (var boost in permanentBoosts)
            if (!Game.CheckHaveBoostItems(boost) && GuiPayment.FindPack(BattleEquip.GetIdItemByBoostID((int)boost)) is { } pack && TryPay((int)pack.newPrice))
            {
                Game.Grant(new Reward(RewardKind.Boost, (int)boost, 1), "gold");
                bought.Add($"{boost}");
            }
        return string.Join(", ", bought);
    }

    static bool TryPay(int price) => Game.payMoney >= price + ReservedGold && Game.Pay(price, PriceType.PriceTypePay);
}
