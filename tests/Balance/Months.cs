using DataNetworkTransfer;
using Morvane.Engine;
using QProject;

namespace Morvane.Balance;

/// <summary>How a simulated player plays.</summary>
/// <param name="Minutes">Minutes per day, in battles and between them.</param>
/// <param name="Videos">Videos watched per day for gold.</param>
/// <param name="Pays">Whether the player buys the pack of daily gold each week.</param>
/// <param name="Events">Whether the player takes part in the live events of the calendar.</param>
/// <param name="Every">Plays only on every n-th day of an event, and never between events; 0 to play every day.</param>
sealed record Habits(int Minutes, int Videos, bool Pays, bool Events, int Every);

/// <summary>
/// Simulates one day of a player: fights until the time is up, claims quests and achievements, watches the videos and spends
/// the gold. Prints one line with the result.
/// </summary>
sealed class Months : Component
{
    /// <summary>Seconds per battle that a person spends on the map and the equipment; the automatic player needs none.</summary>
    const float Between = 20;

    /// <summary>Gold that is kept for a revive.</summary>
    const int Reserve = 60;

    const string WeeklyPack = "r.undead.pdialygold";

    static readonly BoostItems[] forEver = [BoostItems.DoubleGold, BoostItems.NeverReload, BoostItems.NoLimitBullet, BoostItems.NeverRepair];

    [Runtime] public int day;
    [Runtime] public Habits habits = new(20, 0, false, false, 0);
    [Runtime] public TextWriter output = Console.Out;
    [Runtime] public Ledger ledger = new();
    [Runtime] public Promotions promotions = new();

    readonly EventVisit eventVisit = new();
    readonly List<int> lost = [];
    int battles, won;
    bool isFighting, hasLeft;

    /// <param name="player">The profile folder to continue; null to start with a new player.</param>
    public static void Play(int days, DateTime begin, Habits habits, int chance, string? player)
    {
        string profile = player ?? Directory.CreateTempSubdirectory("balance").FullName;
        var (output, ledger, promotions) = (Console.Out, new Ledger(), new Promotions());
        output.WriteLine("day\tbattles\twon\tlost\trank\tmission\tgun\tlevel\tcash\tgold\tgold so far\tbought\tevent");
        Console.SetOut(ledger);
        int day = 0;
        foreach (var date in Dates(begin, habits).Take(days))
        {
            day++;
            new HeadlessHost(new HostOptions { Seed = 1000 * chance + day, Profile = profile, Date = date.AddHours(18), Trace = true }).Run(() =>
            {
                GameStart.Open(new GameOptions { Auto = true, Events = habits.Events ? LocalServer.Calendar : null });
                SceneObject.FindFirst<GameDriver>()!.neverSkipsQuests = true;
                var months = new SceneObject("Months") { KeepAcrossScenes = true }.AddComponent<Months>();
                (months.day, months.habits, months.output, months.ledger, months.promotions) = (day, habits, output, ledger, promotions);
            });
        }
        Console.SetOut(output);
        ledger.Print(output);
        promotions.Print(output);
        if (player == null)
            Directory.Delete(profile, recursive: true);
    }

    /// <summary>
    /// Returns the days on which the player plays. The first day is always included, because new
    /// players cannot take part in an event yet.
    /// </summary>
    static IEnumerable<DateTime> Dates(DateTime begin, Habits habits)
    {
        for (var date = begin; ; date = date.AddDays(1))
            if (habits.Every == 0 || date == begin || EventCalendar.On(date) is { } live && (date - live.FirstDay).Days % habits.Every == 0)
                yield return date;
    }

    protected override void OnFrame()
    {
        if (hasLeft || SceneObject.FindFirst<QSystem>() == null)
            return;
        bool isOn = Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && Game.isGameStarted && !Game.isGameEnded;
        if (isFighting && !isOn && Game.isGameEnded)
        {
            battles++;
            promotions.CountBattle();
            won += Game.IsWin ? 1 : 0;
            if (!Game.IsWin && Game.Mode.IsCampaign)
                lost.Add(Battle.currBattle!.battleInfoID);
        }
        isFighting = isOn;
        eventVisit.GoOn();
        if (Clock.RealTime + Between * battles < habits.Minutes * 60 || Game.gameCurState != GameState.GAME_STATE_MAP)
            return;
        hasLeft = true;
        TakeAwards();
        string reached = eventVisit.TakeRewards();
        for (int video = 0; video < habits.Videos; video++)
            Game.Give(new Reward(RewardKind.Gold, AdsManager.GoldOfVideo), "video");
        string bought = Spend();
        var (gun, level) = Record.inventory.Where(static gun => Game.CheckHaveGun(gun.Key)).MaxBy(static gun => PowerOf(gun.Key, gun.Value));
        output.WriteLine(string.Join('\t', day, battles, won, string.Join(' ', lost), Game.level, Record.curIndexMission, Tables.configItem.GetPicNameFromID(gun), level, Game.gameMoney, Game.payMoney,
            ledger.Earned("Gold"), bought, reached));
        foreach (string error in Log.Errors)
            output.WriteLine($"{day}\tERROR {error}");
        Host.Current!.Quit();
    }

    static float PowerOf(int gun, int level) => Tables.configUpgradeItem.GetConfigByIdLevel(gun, level) is { } row ? Tables.configUpgradeItem.GetWeaponPower(row) : 0;

    static void TakeAwards()
    {
        foreach (var quest in Record.dailyQuestData.ToList())
            Game.dailyQuestManager!.Claim(quest);
        Game.dailyQuestManager!.ClaimBigReward();
        Game.achievementManager!.CheckProperty(AchievementType.ReachRank, Game.level);
        foreach (var kind in Record.currAchievementData!.Keys.ToList())
            while (QAchievementManager.GetReady(kind) is { } award)
            {
                Record.listAchievedId!.Add(award.achievementId);
                Record.currAchievementData[kind] = 0;
                Game.Give(new Reward(RewardKind.Gold, award.rewardGold), "achievement");
            }
    }

    /// <summary>
    /// Spends the gold. Players who pay or watch videos first buy the next gun before they reach its
    /// rank. All players then buy permanent boosts.
    /// </summary>
    string Spend()
    {
        var bought = new List<string>();
        if (habits.Pays && day % 7 == 1)
            PaymentController.instance.ApplyPurchaseItemText(WeeklyPack);
        if (habits.Pays || habits.Videos > 0)
            foreach (var gun in Tables.configItem.Where(static gun => gun.levelUnlock > Game.level && !Game.CheckHaveGun(gun.idItem)).OrderBy(static gun => gun.levelUnlock))
            {
                if (!Pay(gun.priceUnlock))
                    break;
                Game.Give(new Reward(RewardKind.Gun, gun.idItem, 1), "gold");
                bought.Add($"{gun.picName} at rank {Game.level} of {gun.levelUnlock}");
            }
        foreach (var boost in forEver)
            if (!Game.CheckHaveBoostItems(boost) && GuiPayment.FindPack(BattleEquip.GetIdItemByBoostID((int)boost)) is { } pack && Pay((int)pack.newPrice))
            {
                Game.Give(new Reward(RewardKind.Boost, (int)boost, 1), "gold");
                bought.Add($"{boost}");
            }
        return string.Join(", ", bought);
    }

    static bool Pay(int price) => Game.payMoney >= price + Reserve && Game.Pay(price, PriceType.PriceTypePay);
}
