using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Quests;

/// <summary>
/// Performs each player action once. It must count for the rank quests, daily quests and achievements that require
/// it, and for no others.
/// </summary>
public class PlayerActionTests : GameTest
{
    ZombieYard yard = null!;

    static readonly Dictionary<string, (Action<PlayerActionTests> Do, string Counts)> actions = new()
    {
        ["kill with a headshot"] = (run => run.Kill(ZombiePart.Head),
            "KillZombies Headshot KillingZombie_Type KillingZombie_Type_Head KillingFree_ByGun BossKiller HeadshotZBByGunId HeadshotPerBattle OneShotKillZBCount | KillZombies Headshot | KillZombie Headshot KillZBSeriesZBType HeadShotXXXIn1Battle"),
        ["kill with a body shot"] = (run => run.Kill(ZombiePart.BodyUpper),
            "KillZombies KillingZombie_Type KillingFree_ByGun BossKiller OneShotKillZBCount | KillZombieNoHeadshot KillZombies | KillZombie KillZBSeriesZBType"),
        ["kill during a rage"] = (run => { run.Player.pow = true; run.Kill(ZombiePart.BodyUpper); },
            "KillZombies KillingZombie_Type KillingFree_ByGun BossKiller KillZombieInRageMode OneShotKillZBCount | KillZombieNoHeadshot KillZombies | KillZombie KillZBSeriesZBType"),
        ["kill a burning zombie"] = (run => run.BurnToDeath(),
            "KillZombies KillingZombie_Type KillingFree_ByGun BossKiller | KillZombieNoHeadshot KillZombies | KillZombie KillZBSeriesZBType"),
        ["burn a zombie to death after a headshot"] = (run => run.BurnFromHead(),
            "KillZombies Headshot KillingZombie_Type KillingFree_ByGun BossKiller HeadshotZBByGunId HeadshotPerBattle | KillZombieNoHeadshot KillZombies Headshot | KillZombie Headshot KillZBSeriesZBType HeadShotXXXIn1Battle"),
        ["shoot an arm off"] = (run => run.ShootOff(ZombiePart.LeftArmUpper), "ZombieArms | KillZombieArm | CollectXXXArm"),
        ["shoot a leg off"] = (run => run.ShootOff(ZombiePart.LeftLegUpper), "ZombieLegs | KillZombieLeg | CollectXXXLeg"),
        ["shoot a hat off"] = (run => run.Hit(run.SpawnWalker(17002), ZombiePart.Hat, 100_000), "ShotOffHat |  | "),
        ["kill with a grenade"] = (run => run.Player.UseGrenades(run.SpawnWalker().Transform.Position),
            "KillZombies KillingZombie_Type KillingFree_ByGrenades KillingFree_Boss_Grenades BossKiller KillZombieConcByGenerades | KillZombieNoHeadshot UseGrenade KillZombies | KillZombie KillZBSeriesZBType GrenadesKillXXX"),
        ["kill with an exploding barrel"] = (run => run.Player.UseFireEnvirSpAb(run.SpawnWalker().Transform.Position),
            "KillZombies KillingZombie_Type BossKiller KillZombieByDrumExplosed KillZombieConcByDrumExplosed | KillZombieNoHeadshot BurstZombie KillZombies | KillZombie KillZBSeriesZBType"),
        ["kill with the freezing ability"] = (run => run.Player.UseNovaSpAb(run.SpawnWalker().Transform.Position),
            "KillZombies KillingZombie_Type BossKiller FreezeZombie FreezeZombieConc | FreezeZombie KillZombies | KillZombie KillZBSeriesZBType"),
        ["use an aid kit"] = (run => { run.Player.aidKitCount = 1; run.Player.curHP = 1; run.Player.UseAidKid(null, null); },
            "UseAID | RestoreHealth | "),
        ["revive"] = (run => run.Player.Revive(isUseGrenades: false), " | RestoreLife | "),
        ["take damage"] = (run => run.Player.BeHit(1, ZombieModel.None, null), " |  | BehitCount"),
        ["end a rage without a shot"] = (run => run.Player.PlayerUnPow(), " | NoShootWhileRage | "),
        ["end a second rage without a shot"] = (run => { DailyQuestManager.ShootWhileRage = true; run.Player.PlayerPow(); run.Player.PlayerUnPow(); },
            " | NoShootWhileRage | "),
        ["kill two zombies at once"] = (_ => new SceneObject("Screen").AddComponent<MainUIEvent>().CheckMultiKill(2), "MultiKillCount |  | "),
        ["kill four zombies at once"] = (_ => new SceneObject("Screen").AddComponent<MainUIEvent>().CheckMultiKill(4), "MultiKillCount |  | CountQuadraKill"),
        ["make a mega kill"] = (_ => new SceneObject("Popup").AddComponent<ShotPopup>().CreateShotEffect2(ePopup.MegaKill, default, 0),
            " | Multikill Megakill | "),
        ["find a gift"] = (_ => new SceneObject("Gift").AddComponent<Gift>().CreateGift(new ConfigGiftRewardRecord(), default, isForced: true), "Bonus |  | "),
        ["start with the damage boost"] = (run => run.StartWithBoost(BoostItems.IncreaseDamage50), "UseBoostCount | UseBoostDamage | "),
        ["start with the fire rate boost"] = (run => run.StartWithBoost(BoostItems.IncreaseFireSpeed30), "UseBoostCount | UseBoostFirerate | "),
        ["start with the double cash boost"] = (run => run.StartWithBoost(BoostItems.DoubleGold), "UseBoostCount | UseBoostX2Money | "),
        ["start with the critical hit boost"] = (run => run.StartWithBoost(BoostItems.DoubleFatalRate), "UseBoostCount | UseBoostX2Critical | "),
        ["start with the recommended gun"] = (run => { DailyQuestManager.SuggestGunID = (int)GunInfos.GUNID.M1911; run.StartWithBoost(null); },
            " | Recommend | "),
        ["start with a single bullet"] = (run => { run.Record.ammoInventory[(int)GunInfos.GUNID.M1911] = 1; run.StartWithBoost(null); },
            " | EnterBattleWithSomeBullets | "),
        ["start with the lowest sensitivity"] = (run => { run.Game.SetSensitivity(0); run.StartWithBoost(null); }, " | Sensitive | "),
        ["earn cash"] = (run => run.Game.AddGameMoney(5, 0), "GameMoney |  | "),
        ["earn gold"] = (run => run.Game.AddPayMoney(5), " | MakeGold | "),
        ["upgrade the armour"] = (run => run.Game.UpgradeCurrentArmorOK(), "UpgradeArmor |  | "),
        ["repair the armour"] = (run => run.Game.RepairCurrentArmorOK(), "RepairArmor | RepairArmor | "),
        ["buy bullets"] = (run => run.Game.BuySomeBullet((int)GunInfos.GUNID.M1911), "AmmoGun |  | "),
        ["play for a minute"] = (run => { run.Game.dailyQuestManager!.Init(force: false); RunFor(61); }, " | PlayGame | "),
        ["start a battle"] = (_ => PlayerActions.BattleStarted(), "TakeBattle |  | "),
        ["change guns"] = (_ => PlayerActions.GunChanged(), "ChangeGun |  | "),
        ["enter the store"] = (_ => PlayerActions.StoreEntered(), " | EnterStore | "),
        ["kill with low health"] = (run => { Gameplay.instance.isPlayerLowHP = true; run.Kill(ZombiePart.BodyUpper); },
            "KillZombies KillingZombie_Type KillingFree_ByGun BossKiller KillZB_LowHP OneShotKillZBCount | KillZombieNoHeadshot KillZombies | KillZombie KillZBSeriesZBType"),
        ["shoot a shield off"] = (_ => PlayerActions.ShieldShotOff(), "ShotOffShield |  | "),
        ["make two headshots in a row"] = (_ => { ControlResult.headShotContinuously = 2; PlayerActions.HeadShot(1, isForEvent: false); },
            "Headshot HeadshotZBByGunId | Headshot | Headshot HeadshotContinuously"),
        ["make two headshots at once"] = (_ => PlayerActions.MultiHeadShotMade(2), " | MultiHeadshot | "),
        ["make a critical hit"] = (_ => new SceneObject("Popup").AddComponent<ShotPopup>().CreateShotEffect2(ePopup.Fatal, default, 0), " | Critical | "),
        ["fire a bullet"] = (run => { run.yard.Gun.curBullet = 2; run.yard.Gun.DescreaseBullet(); }, "LordOfWard |  | ShotBullet"),
        ["reload after a kill"] = (_ => PlayerActions.Reloaded(1), "Reload |  | KillZBSeriesNoReload"),
        ["end a combo"] = (_ => PlayerActions.ComboEnded(5), "Combo |  | Combo"),
        ["win a harder battle"] = (_ => PlayerActions.BattleWon(new BattleConfig { difficultInfo = 2 }),
            "WinBattle WinWithoutZombieAttacked WinOnlyUseGrenades WinWithoutHeadShot WinOnlyHeadShot WinWithXXBullet | WinNormal NotLostHealth NotBuyBullet WinBattle WinWithoutHeadshot | WinBattle0amTo1am"),
        ["beat a boss"] = (_ => PlayerActions.BattleWon(new BattleConfig { difficultInfo = 3, bossID = 1 }),
            "WinBattle WinWithoutZombieAttacked WinOnlyUseGrenades WinWithoutHeadShot WinOnlyHeadShot WinWithXXBullet | WinHard NotLostHealth NotBuyBullet WinBattle KillBoss WinWithoutHeadshot | WinBattle0amTo1am"),
        ["win without a missed shot"] = (_ => PlayerActions.FieldCleared(isEachShotHit: true), " |  | FinishMission Accuracy"),
        ["kill a boss without a gun"] = (_ => PlayerActions.BossKilled([]), " |  | KillBossWithoutGun"),
        ["kill a boss with one gun"] = (
            _ => PlayerActions.BossKilled([QAchievementManager.GetCurrAchievementByType(AchievementType.KillBossWithGun)!.IdObject]),
            " |  | KillBossWithGun"),
        ["wait until a boss despawns"] = (_ => PlayerActions.BossDespawned(), " |  | KillBoss"),
    };

    public static TheoryData<string> Names => [.. actions.Keys];

    PlayerController Player => yard.Player;

    ZombieWalk SpawnWalker(int id = 1000)
    {
        var zombie = yard.Spawn((ZombieModel)(id / 1000), id, new Vector3(0, 0, 8), 180);
        RunFor(1);
        return zombie;
    }

    /// <summary>
    /// Finds quests that cannot be completed. Every counted action is a method of <see cref="PlayerActions"/>, and
    /// is listed here, in <see cref="MapActionTests"/> or in <see cref="BattleEndTests"/>.
    /// </summary>
    [Fact]
    public void All_goals_of_quests_and_achievements_can_be_reached()
    {
        string[] sources = ["quest", "daily quest", "achievement"];
        var counted = actions.Values.Select(static action => action.Counts)
            .Concat(MapActionTests.Counts)
            .Concat(BattleEndTests.Ends.Select(static end => (string)end[2]))
            .SelectMany(counts => counts.Split(" | ")
                .Zip(sources, static (kinds, source) => kinds.Split(' ').Select(kind => $"{source} {kind}"))
                .SelectMany(static kinds => kinds));
        var tables = ConfigManager.instance;
        var goals = tables.configQuest.Select(static row => $"quest {(QuestType)row.questType}")
            .Concat(tables.configDailyQuest.SelectMany(static rows => rows).Select(static row => $"daily quest {(DailyQuestType)row.questType}"))
            .Concat(tables.configAchievement.Select(static row => (AchievementType)row.objectiveType)
                .Select(static kind => $"achievement {(kind < AchievementType.UpgradeGun_01_ToLevel ? kind : AchievementType.UpgradeGun_02_ToLevel)}"));
        Assert.Empty(goals.Except(counted));
    }

    [Fact]
    public void All_goals_of_event_quests_can_be_reached()
    {
        Prepare();
        var walker = SpawnWalker();
        EventStatics.Form = EventForm.FORM1;
        Game.lazyEventController = Game.AddComponent<LazyEventController>();
        Game.eventQuestManager = Game.AddComponent<EventQuestManager>();
        (ServerConfigManager.instance.isSpecEventValid, ServerConfigManager.instance.endSpecEvent) = (true, DateTime.MaxValue);
        (BundleUtil.requestLoadFromBundles, BundleUtil.abBundles) = (true, new AssetBundle([]));
        Record.eventQuestData = [.. ConfigManager.instance.configEventQuest.Select(row => EventQuestData.createEventQuestData(Record, 0, row))];
        for (int i = 0; i < 200; i++)
        {
            PlayerActions.Killed(walker, ZombiePart.BodyUpper, AnimSkill.None, Skill_Type.None, isForEvent: true);
            PlayerActions.HeadShot(1, isForEvent: true);
            PlayerActions.MultiKillMade();
            PlayerActions.HatShotOff();
            PlayerActions.GoldDrawn(100);
            foreach (var kind in Enum.GetValues<eTypeDynamicObject>())
                PlayerActions.ObjectDestroyed(kind);
        }
        Assert.Empty(Record.eventQuestData.Where(static quest => quest.status == EventQuestStatus.NEW).Select(static quest => quest.questType));
    }

    [Fact]
    public void Event_quests_that_differ_only_in_difficulty_are_distinguished()
    {
        Prepare();
        Game.eventQuestManager = Game.AddComponent<EventQuestManager>();
        Game.eventQuestManager.Init(force: true);
        string[] DescribeQuests() => [.. Record.eventQuestData.Select(static quest => $"{quest.DescriptionWithProgress} {quest.rewardMoney}")];
        string[] drawn = DescribeQuests();
        Assert.Equal(drawn.Distinct(), drawn);
        Game.eventQuestManager.UpdateQuestInfo();
        Assert.Equal(drawn, DescribeQuests());
    }

    void Kill(ZombiePart part)
    {
        var zombie = SpawnWalker();
        zombie.isHeadshot = part == ZombiePart.Head;
        Hit(zombie, part, 100_000);
    }

    void Hit(ZombieBase zombie, ZombiePart part, int damage) =>
        zombie.BeHit(new HitInfo { Damage = damage, Part = part, Direction = Vector3.UnitZ });

    void BurnToDeath()
    {
        var zombie = SpawnWalker();
        foreach (int damage in (int[])[1, 100_000])
        {
            zombie.BeHitSkill(new HitInfo
            {
                Damage = damage, Direction = Vector3.UnitZ, Skill = AnimSkill.Fire, Flame = new SceneObject("Flame").AddComponent<Flame>()
            });
            RunFor(0.1f);
        }
    }

    void BurnFromHead()
    {
        var zombie = SpawnWalker();
        zombie.isHeadshot = true;                   // an earlier hit by another gun
        var flame = new SceneObject("Flame").AddComponent<Flame>();
        flame.Init(Vector3.UnitZ, 10, isCritical: false, default);
        zombie.BeHit(new HitInfo { Damage = 10, Part = ZombiePart.Head, Direction = Vector3.UnitZ, ByFlameThrower = true, Flame = flame });
        zombie.curTotalHP = 1;
    }

    [Fact]
    public void A_headshot_counts_once_per_shot_regardless_of_the_pellets()
    {
        Prepare();
        var walker = SpawnWalker();
        var head = walker.headCollider!.Transform.Position;
        var hits = new List<BulletHit>();
        int impacts = 0;
        for (int pellet = 0; pellet < 3; pellet++)
            Assert.True(walker.CheckHeadShot(head - Vector3.UnitZ, head + Vector3.UnitZ, 0.1f, ref hits, false, ref impacts));
        Assert.Single(Gameplay.instance.ZBHeadShotAtOneShot);
    }

    void ShootOff(ZombiePart part)
    {
        var zombie = SpawnWalker();
        Assert.True(yard.Shoot(zombie, part, zombie.curLArmHP));
    }

    void StartWithBoost(BoostItems? boost)
    {
        if (boost is { } used)
            Game.curBoostItemUsed[(int)used] = true;
        Record.equipedItems[DataPlayerDefault.Default_SlotEqui2] = (int)GunInfos.GUNID.MP5;
        BattleEquip.CountActions();
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void An_action_counts_for_all_matching_quests_and_no_others(string action)
    {
        Prepare();
        QuestCounters.Reset();
        actions[action].Do(this);
        RunFor(3);
        Assert.Equal(actions[action].Counts, QuestCounters.Read());
    }

    void Prepare()
    {
        Game.achievementManager = Game.AddComponent<QAchievementManager>();
        ZombieYard.AddFloor();
        yard = new ZombieYard(new Vector3(0, 1.6f, 0));
        yard.EquipGun(GunInfos.GUNID.M1911);
        Game.gameMoney = Game.payMoney = 100_000;
        Record.curArmor = 1;
        Record.armor[1] = new InfoArmor { level = 1, durability = 1 };
    }
}
