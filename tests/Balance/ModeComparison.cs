using Morvane.Engine;
using QProject;

namespace Morvane.Balance;

/// <summary>
/// Plays all modes as a player who has reached a given battle of the campaign. Prints how long a battle lasts, how often it
/// is won, what it pays per minute (with gold converted to cash), and the grenades, aid kits and boosts gained. The battles
/// of the campaign around the given one serve as the reference.
/// </summary>
static class ModeComparison
{
    /// <summary>Aid kits that the player has in a boss battle.</summary>
    const int AidKitsForBoss = 2;

    /// <summary>Gold that the player has in a boss battle, which is enough for one revive.</summary>
    const int GoldForBoss = 30;

    const int CashPerGold = 250, CampaignRange = 6, BossRepeats = 12, Ammunition = 5000, Grenades = 2, FirstArmor = 1;

    const string OwnBoss = "Campaign boss";

    sealed record PlannedBattle(string Name, MissionType Mode, int Number, ChallengeDif Difficulty = ChallengeDif.Easy);

    sealed record Outcome(bool IsWon, float Seconds, int Pay, float FightSeconds, int DamageTaken, int Waves, int Supplies);

    /// <summary>Measures the fighting time, the damage taken and the waves of a battle.</summary>
    sealed class BattleMonitor : Component
    {
        [Runtime] public float fightSeconds;
        [Runtime] public int damageTaken, waves;

        int health;

        protected override void OnFrame()
        {
            if (SceneObject.FindFirst<QSystem>() is not { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameStarted: true, isGameEnded: false }
                || CutSceneManager.isPlayingCutScene)
                return;
            fightSeconds += Clock.Delta;
            damageTaken += Math.Max(0, health - Game.player!.curHP);
            (health, waves) = (Game.player.curHP, Battle.GetCurrentWave() + 1);
        }

        public void Reset() => (fightSeconds, damageTaken, waves, health) = (0, 0, 0, 0);
    }

    static int Supplies => Game.grenadesCount + Game.aidKitCount + Record.inventoryBoostItem.Values.Sum();

    /// <param name="namePrefix">Prefix of the names of the modes to play; empty for all.</param>
    public static void Play(int battle, int seed, string namePrefix, string profile)
    {
        GameDriver driver = null!;
        BattleMonitor monitor = null!;
        PlannedBattle current = new("", MissionType.Normal, battle);
        Queue<PlannedBattle>? plannedBattles = null;
        Dictionary<string, List<Outcome>> outcomes = [];
        float startTime = 0;
        int initialCash = 0, initialGold = 0, initialSupplies = 0;

        bool StartNext()
        {
            int earnedCash = Game.gameMoney - initialCash + CashPerGold * (Game.payMoney - initialGold);
            if (plannedBattles != null)
            {
                if (!outcomes.TryGetValue(current.Name, out var results))
                    outcomes[current.Name] = results = [];
                results.Add(new Outcome(Game.IsWin, Clock.RealTime - startTime, earnedCash,
                    monitor.fightSeconds, monitor.damageTaken, monitor.waves, Supplies - initialSupplies));
            }
            monitor.Reset();
            plannedBattles ??= new Queue<PlannedBattle>(ListBattles(battle)
                .Where(planned => planned.Name.StartsWith(namePrefix, StringComparison.OrdinalIgnoreCase)));
            if (!plannedBattles.TryDequeue(out var next))
                return false;
            current = next;
            (driver.mode, FastPlay.missionID, Game.curChallengeDiffSelect) = (next.Mode, next.Number, next.Difficulty);
            Equip(battle, next.Name == OwnBoss);
            (startTime, initialCash, initialGold, initialSupplies) = (Clock.RealTime, Game.gameMoney, Game.payMoney, Supplies);
            return true;
        }

        new HeadlessHost(new HostOptions { Seed = seed, Profile = profile }).Run(() =>
        {
            GameStart.Open(new GameOptions { Auto = true, Mission = 1, Events = "boss" });
            driver = SceneObject.FindFirst<GameDriver>()!;
            driver.SelectNextBattle = StartNext;
            monitor = driver.SceneObject.AddComponent<BattleMonitor>();
        });
        Console.WriteLine("battle\tmode\tfought\twon %\tseconds: min\tmedian\tmax\tdamage taken\twaves\tpay per minute\tsupplies");
        foreach (var (name, results) in outcomes)
        {
            float[] seconds = [.. results.Select(outcome => outcome.FightSeconds).Order()];
            Console.WriteLine(string.Join('\t', battle, name, results.Count, 100 * results.Count(outcome => outcome.IsWon) / results.Count,
                $"{seconds[0]:F0}", $"{seconds[seconds.Length / 2]:F0}", $"{seconds[^1]:F0}", $"{results.Average(outcome => outcome.DamageTaken):F0}",
                $"{results.Average(outcome => outcome.Waves):F0}",
                $"{results.Sum(outcome => outcome.Pay) / results.Sum(outcome => outcome.Seconds) * 60:F0}",
                $"{results.Average(outcome => outcome.Supplies):F1}"));
        }
    }

    static IEnumerable<PlannedBattle> ListBattles(int battle)
    {
        for (int number = Math.Max(1, battle - CampaignRange); number <= battle + CampaignRange; number++)
            if (Tables.configBattle.GetConfigByID(number) is { bossID: 0 })
                yield return new PlannedBattle("Normal", MissionType.Normal, number);
        for (int repeat = 0; repeat < BossRepeats && Tables.configBattle.GetConfigByID(battle) is { bossID: not 0 }; repeat++)
            yield return new PlannedBattle(OwnBoss, MissionType.Normal, battle);
        for (int number = 1; number <= 10; number++)
            yield return new PlannedBattle(number < 10 ? "Sniper" : "Sniper repeated", MissionType.Sniper, number);
        for (int repeat = 0; repeat < 3; repeat++)
        {
            yield return new PlannedBattle("Endless", MissionType.Endless, 1);
            yield return new PlannedBattle("AR", MissionType.AR, 1);
        }
        for (int number = 1; number <= 6; number++)
            yield return new PlannedBattle("Boss challenge", MissionType.Frankenstein, number);
        for (int number = 1; number <= 4; number++)
            yield return new PlannedBattle("Crossbow", MissionType.CrossbowEventTrialZombie, number);
        int gun = GetSuggestedGun(battle).idItem;
        foreach (var trial in Tables.configGunTrainBattle.Where(trial => trial.suggestGun == gun))
            yield return new PlannedBattle("Trial", MissionType.Trial, trial.battleInfoID);
        foreach (var challenge in Tables.configChallengeMode)
            for (var difficulty = ChallengeDif.Easy; difficulty <= ChallengeDif.NightMare; difficulty++)
            {
                Game.curChallengeSelect = challenge.ID;
                if (GetComparableLevel(challenge.gunid, battle) is { } level
                    && Game.GetDiffStar(difficulty) is var stars && stars <= level && stars > level - 3)
                    yield return new PlannedBattle($"Challenge {difficulty}", MissionType.Challenge, challenge.ID, difficulty);
            }
    }

    static float GetPower(int gun) => Tables.configUpgradeItem.GetWeaponPower(Tables.configUpgradeItem.GetConfigByIdLevel(gun, Record.inventory[gun])!);

    static UpgradeWeaponRecord GetSuggestedGun(int battle)
    {
        var row = Tables.configBattle.GetConfigByID(battle) is { bossID: 0 } normalBattle
            ? normalBattle
            : Tables.configBattle.GetConfigByID(battle - 1)!;     // bosses suggest a weaker gun
        return Tables.configUpgradeItem.GetConfigByIdLevel(row.suggestGun, row.suggestGunLevel)!;
    }

    /// <summary>
    /// Returns the highest level at which a gun is no stronger than the suggested one, or null
    /// if it is stronger at its first level already.
    /// </summary>
    static int? GetComparableLevel(int gun, int battle)
    {
        float power = Tables.configUpgradeItem.GetWeaponPower(GetSuggestedGun(battle)) * 1.02f;
        return Tables.configUpgradeItem.LastOrDefault(row => row.idItem == gun && Tables.configUpgradeItem.GetWeaponPower(row) <= power)?.level;
    }

    /// <summary>
    /// Whether the gun is made for single targets. Guns that hit many targets at once do little damage to a boss.
    /// </summary>
    static bool IsSingleTargetGun(int gun) => (GunType)Tables.configUpgradeItem.GetConfigByIdLevel(gun, 0)!.gunType
        is not (GunType.AutoAim or GunType.MiniGrenades or GunType.Lightning or GunType.ShockWave or GunType.Flame);

    static void Equip(int battle, bool isForBoss)
    {
        var record = Record;
        foreach (var gun in Tables.configItem)
            if (gun.idItem is not ((int)GunInfos.GUNID.Sniper_AWM or (int)GunInfos.GUNID.Crossbow_001) && GetComparableLevel(gun.idItem, battle) is { } level)
            {
                record.inventory[gun.idItem] = level;
                record.ammoInventory[gun.idItem] = Ammunition;
            }
        int suggested = GetSuggestedGun(battle).idItem;
        record.equipedItems[DataPlayerDefault.Default_SlotEqui1] = isForBoss && !IsSingleTargetGun(suggested)
            ? record.inventory.Keys.Where(IsSingleTargetGun).MaxBy(GetPower)
            : suggested;
        record.curArmor = FirstArmor;
        // The level of the armour rises from 1 to 24 in the course of the campaign.
        record.armor[FirstArmor] = new InfoArmor { level = Math.Clamp((battle - 8) * 2 / 9, 1, 24), durability = 5000 };
        record.level = Tables.configBattle.GetConfigByID(battle)!.difficultByLevel;
        (Game.payMoney, Game.grenadesCount, Game.aidKitCount) = isForBoss ? (GoldForBoss, Grenades, AidKitsForBoss) : (0, Grenades, 1);
    }
}
