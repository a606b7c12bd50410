using Morvane.Engine;
using QProject;

namespace Morvane.Balance;

/// <summary>
/// Plays all modes as a player who has reached a given battle of the campaign. Prints how long a battle lasts, how often it
/// is won, what it pays per minute (with gold converted to cash), and the grenades, aid kits and boosts gained. The battles
/// of the campaign around the given one serve as the reference.
/// </summary>
static class Modes
{
    /// <summary>What the player has in a boss battle: aid kits, and gold for one revive.</summary>
    const int AidForBoss = 2, GoldForBoss = 30;

    const int GoldInCash = 250, CampaignAround = 6, BossTurns = 12, Ammunition = 5000, Grenades = 2, FirstArmor = 1;

    const string OwnBoss = "Own boss";

    sealed record Fight(string Name, MissionType Mode, int Number, ChallengeDif Difficulty = ChallengeDif.Easy);

    sealed record Outcome(bool IsWon, float Seconds, int Pay, float Fought, int Hurt, int Waves, int Supplies);

    /// <summary>Measures the fighting time, the damage taken and the waves of a battle.</summary>
    sealed class Witness : Component
    {
        [Runtime] public float fought;
        [Runtime] public int hurt, waves;

        int health;

        protected override void OnFrame()
        {
            if (SceneObject.FindFirst<QSystem>() is not { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameStarted: true, isGameEnded: false } || CutSceneManager.isPlayingCutScene)
                return;
            fought += Clock.Delta;
            hurt += Math.Max(0, health - Game.player!.curHP);
            (health, waves) = (Game.player.curHP, Battle.GetCurrentWave() + 1);
        }

        public void Forget() => (fought, hurt, waves, health) = (0, 0, 0, 0);
    }

    static int Supplies => Game.grenadesCount + Game.aidKitCount + Record.inventoryBoostItem.Values.Sum();

    /// <param name="only">Prefix of the names of the modes to play; empty for all.</param>
    public static void Play(int battle, int seed, string only, string profile)
    {
        GameDriver driver = null!;
        Witness witness = null!;
        Fight current = new("", MissionType.Normal, battle);
        Queue<Fight>? fights = null;
        Dictionary<string, List<Outcome>> outcomes = [];
        float entered = 0;
        int hadCash = 0, hadGold = 0, hadSupplies = 0;

        bool GoOn()
        {
            int pay = Game.gameMoney - hadCash + GoldInCash * (Game.payMoney - hadGold);
            if (fights != null)
            {
                if (!outcomes.TryGetValue(current.Name, out var list))
                    outcomes[current.Name] = list = [];
                list.Add(new Outcome(Game.IsWin, Clock.RealTime - entered, pay, witness.fought, witness.hurt, witness.waves, Supplies - hadSupplies));
            }
            witness.Forget();
            fights ??= new Queue<Fight>(List(battle).Where(fight => fight.Name.StartsWith(only, StringComparison.OrdinalIgnoreCase)));
            if (!fights.TryDequeue(out var next))
                return false;
            current = next;
            (driver.mode, FastPlay.missionID, Game.curChallengeDiffSelect) = (next.Mode, next.Number, next.Difficulty);
            Equip(battle, next.Name == OwnBoss);
            (entered, hadCash, hadGold, hadSupplies) = (Clock.RealTime, Game.gameMoney, Game.payMoney, Supplies);
            return true;
        }

        new HeadlessHost(new HostOptions { Seed = seed, Profile = profile }).Run(() =>
        {
            GameStart.Open(new GameOptions { Auto = true, Mission = 1, Events = "boss" });
            driver = SceneObject.FindFirst<GameDriver>()!;
            driver.ChooseNext = GoOn;
            witness = driver.SceneObject.AddComponent<Witness>();
        });
        Console.WriteLine("battle\tmode\tfought\twon %\tseconds: least\tmiddle\tmost\thealth lost\twaves\tpay a minute\tsupplies");
        foreach (var (name, list) in outcomes)
        {
            float[] seconds = [.. list.Select(outcome => outcome.Fought).Order()];
            Console.WriteLine(string.Join('\t', battle, name, list.Count, 100 * list.Count(outcome => outcome.IsWon) / list.Count,
                $"{seconds[0]:F0}", $"{seconds[seconds.Length / 2]:F0}", $"{seconds[^1]:F0}", $"{list.Average(outcome => outcome.Hurt):F0}",
                $"{list.Average(outcome => outcome.Waves):F0}", $"{list.Sum(outcome => outcome.Pay) / list.Sum(outcome => outcome.Seconds) * 60:F0}", $"{list.Average(outcome => outcome.Supplies):F1}"));
        }
    }

    static IEnumerable<Fight> List(int battle)
    {
        for (int number = Math.Max(1, battle - CampaignAround); number <= battle + CampaignAround; number++)
            if (Tables.configBattle.GetConfigByID(number) is { bossID: 0 })
                yield return new Fight("Normal", MissionType.Normal, number);
        for (int turn = 0; turn < BossTurns && Tables.configBattle.GetConfigByID(battle) is { bossID: not 0 }; turn++)
            yield return new Fight(OwnBoss, MissionType.Normal, battle);
        for (int number = 1; number <= 10; number++)
            yield return new Fight(number < 10 ? "Sniper" : "Sniper again", MissionType.Sniper, number);
        for (int turn = 0; turn < 3; turn++)
        {
            yield return new Fight("Endless", MissionType.Endless, 1);
            yield return new Fight("AR", MissionType.AR, 1);
        }
        for (int number = 1; number <= 6; number++)
            yield return new Fight("Boss challenge", MissionType.Frankenstein, number);
        for (int number = 1; number <= 4; number++)
            yield return new Fight("Crossbow", MissionType.CrossbowEventTrialZombie, number);
        int gun = Suggested(battle).idItem;
        foreach (var trial in Tables.configGunTrainBattle.Where(trial => trial.suggestGun == gun))
            yield return new Fight("Trial", MissionType.Trial, trial.battleInfoID);
        foreach (var challenge in Tables.configChallengeMode)
            for (var difficulty = ChallengeDif.Easy; difficulty <= ChallengeDif.NightMare; difficulty++)
            {
                Game.curChallengeSelect = challenge.ID;
                if (LevelAt(challenge.gunid, battle) is { } level && Game.GetDiffStar(difficulty) is var stars && stars <= level && stars > level - 3)
                    yield return new Fight($"Challenge {difficulty}", MissionType.Challenge, challenge.ID, difficulty);
            }
    }

    static float PowerOf(int gun) => Tables.configUpgradeItem.GetWeaponPower(Tables.configUpgradeItem.GetConfigByIdLevel(gun, Record.inventory[gun])!);

    static UpgradeWeaponRecord Suggested(int battle)
    {
        var row = Tables.configBattle.GetConfigByID(battle) is { bossID: 0 } usual ? usual : Tables.configBattle.GetConfigByID(battle - 1)!;     // bosses suggest a weaker gun
        return Tables.configUpgradeItem.GetConfigByIdLevel(row.suggestGun, row.suggestGunLevel)!;
    }

    /// <summary>
    /// Returns the highest level at which a gun is no stronger than the suggested one, or null
    /// if it is stronger at its first level already.
    /// </summary>
    static int? LevelAt(int gun, int battle)
    {
        float power = Tables.configUpgradeItem.GetWeaponPower(Suggested(battle)) * 1.02f;
        return Tables.configUpgradeItem.LastOrDefault(row => row.idItem == gun && Tables.configUpgradeItem.GetWeaponPower(row) <= power)?.level;
    }

    /// <summary>
    /// Whether the gun is made for single targets. Guns that hit many targets at once do little damage to a boss.
    /// </summary>
    static bool IsForOne(int gun) => (GunType)Tables.configUpgradeItem.GetConfigByIdLevel(gun, 0)!.gunType
        is not (GunType.AutoAim or GunType.MiniGrenades or GunType.Lightning or GunType.ShockWave or GunType.Flame);

    static void Equip(int battle, bool isForBoss)
    {
        var record = Record;
        foreach (var gun in Tables.configItem)
            if (gun.idItem is not ((int)GunInfos.GUNID.Sniper_AWM or (int)GunInfos.GUNID.Crossbow_001) && LevelAt(gun.idItem, battle) is { } level)
            {
                record.inventory[gun.idItem] = level;
                record.ammoInventory[gun.idItem] = Ammunition;
            }
        int suggested = Suggested(battle).idItem;
        record.equipedItems[DataPlayerDefault.Default_SlotEqui1] = isForBoss && !IsForOne(suggested) ? record.inventory.Keys.Where(IsForOne).MaxBy(PowerOf) : suggested;
        record.curArmor = FirstArmor;
        record.armor[FirstArmor] = new InfoArmor { level = Math.Clamp((battle - 8) * 2 / 9, 1, 24), durability = 5000 };
        record.level = Tables.configBattle.GetConfigByID(battle)!.difficultByLevel;
        (Game.payMoney, Game.grenadesCount, Game.aidKitCount) = isForBoss ? (GoldForBoss, Grenades, AidForBoss) : (0, Grenades, 1);
    }
}
