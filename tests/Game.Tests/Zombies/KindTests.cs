using System.Runtime.CompilerServices;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Zombies;

/// <summary>When you add a kind of zombie, this test shows what is still missing.</summary>
public class KindTests : PlayTest
{
    /// <summary>Maximum number of frames in which a battle loads, and a zombie spawns, attacks, dies and despawns.</summary>
    const int MaxFrames = 6000;

    /// <summary>
    /// Damage per hit. Hits are repeated until the zombie dies, because a bomber has a fuse and a boss has armour.
    /// </summary>
    const int HitDamage = 1_000_000;

    /// <summary>Follows a zombie through its life in a battle.</summary>
    sealed class LifeCycle(ZombieModel kind)
    {
        ZombieBase? zombie;

        /// <summary>What the zombie has to do next; empty when it has done everything.</summary>
        public string NextStep { get; private set; } = "spawn";

        public void Follow(Gameplay battle)
        {
            var game = QSystem.instance;
            foreach (var other in game.zombilePool!.zombiesSpawned.FindAll(other => other.HasEnteredBattle && other.ZOMBIE_TYPE != kind))
                other.Despawn();
            zombie ??= game.zombilePool.zombiesSpawned.Find(zombie => zombie.HasEnteredBattle && zombie.livingState == ZombieLivingState.ZOMBIE_LIVING);
            if (zombie is null)
                return;
            if (NextStep == "spawn")
                NextStep = "show a body";
            if (NextStep == "show a body" && zombie.skinnedMesh is [{ ActiveInHierarchy: true } body]
                && Resources.Model(body.GetComponent<Figure>()!.Model) != null)
                (NextStep, battle.isAttacked) = ("attack", false);
            if (NextStep == "attack" && battle.isAttacked)
                NextStep = "die";
            if (NextStep == "die")
                zombie.BeHitSkill(new HitInfo { Damage = HitDamage, Skill = AnimSkill.Fire, Ability = Skill_Type.Fire, Point = zombie.Transform.Position });
            if (NextStep == "die" && zombie.isDeadAlready)
                NextStep = "despawn";
            if (NextStep == "despawn" && zombie.isDespawned)
                NextStep = zombie.IsBoss ? "end the battle with its death" : "";
            if (NextStep == "end the battle with its death" && battle.showwingame)
                NextStep = "";
        }
    }

    static IEnumerable<ZombieBase> Classes => typeof(ZombieBase).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(ZombieBase)) && !type.IsAbstract)
        .Select(static type => (ZombieBase)RuntimeHelpers.GetUninitializedObject(type));

    public static TheoryData<ZombieModel> Kinds => [.. Classes.Select(static zombie => zombie.ZOMBIE_TYPE).Distinct().Order()];

    [Theory, MemberData(nameof(Kinds))]
    public void Each_kind_spawns_is_visible_attacks_dies_and_despawns(ZombieModel kind)
    {
        var life = new LifeCycle(kind);
        IReadOnlyList<string> errors = [];
        Play(MaxFrames, _ =>
        {
            errors = Log.Errors;
            if (!Gameplay.IsInstanceValid())
            {
                FastPlay.missionID = FindFirstBattle(kind);
                return;
            }
            if (!QSystem.instance.isGameStarted)
                return;
            QSystem.instance.player!.curHP = int.MaxValue;
            life.Follow(Gameplay.instance);
            if (life.NextStep == "" || errors.Count > 0)
                Host.Current!.Quit();
        }, options: new GameOptions { Mission = 1 });
        AssertNoFaults(life.NextStep == "" ? errors : errors.Prepend($"A {kind} did not {life.NextStep}"));
    }

    static int FindFirstBattle(ZombieModel kind)
    {
        var tables = ConfigManager.instance;
        bool IsKind(int zombie) => tables.configZombie.GetZombieRecord(zombie)?.zombieType == (int)kind;
        return tables.configBattle.FirstOrDefault(battle => battle.battleInfoID > 0
            && (IsKind(battle.bossID) || QSystem.instance.GetWaves(battle)?.Exists(row => IsKind(row.IDZombie)) == true))?.battleInfoID
            ?? throw new InvalidOperationException($"No battle spawns a {kind}: add it to THEMES in tables/battle/campaign.py");
    }

    [Fact]
    public void Class_pool_and_table_define_the_same_kinds_with_the_same_names()
    {
        PerRun.StartNew();
        new SceneObject("System").AddComponent<QSystem>();
        var rows = ZombiePoolManager.kinds;
        var zombies = ConfigManager.instance.configZombie.DistinctBy(static zombie => zombie.zombieType).ToList();
        AssertNoFaults(
        [
            .. from zombie in Classes
               where !Array.Exists(rows, row => row.Kind == zombie.ZOMBIE_TYPE)
               select $"{zombie.GetType().Name}: ZombiePoolManager.kinds has no row for a {zombie.ZOMBIE_TYPE}",
            .. from zombie in zombies
               where !Array.Exists(rows, row => (int)row.Kind == zombie.zombieType)
               select $"{zombie.name}: ZombiePoolManager.kinds has no row for the number {zombie.zombieType}",
            .. from row in rows
               from fault in FindFaults(row, zombies.Find(zombie => zombie.zombieType == (int)row.Kind)?.name)
               select $"{row.Kind}: {fault}",
        ]);
    }

    static IEnumerable<string> FindFaults(ZombiePoolManager.KindRow row, string? name)
    {
        var tables = ConfigManager.instance;
        string body = ZombieModelData.GetMeshName(row.Kind, ModelLOD.Hi, ModelStatus.Full);
        var zombie = ZombiePoolManager.TemplateOf(row.Kind)?.Original.GetComponent<ZombieBase>();
        if (zombie is null)
            yield return $"there is no zombie in content/Prefab/Zombie/{row.Template}.yaml";
        else if (zombie.ZOMBIE_TYPE != row.Kind)
            yield return $"{row.Template}.yaml contains a {zombie.GetType().Name}, whose ZOMBIE_TYPE is {zombie.ZOMBIE_TYPE}";
        else if (zombie.Transform.Find(body) == null)
            yield return $"{row.Template}.yaml has no body named {body}";
        if (name is null)
            yield return "ConfigZombie has no row for it: add it to KINDS in tables/battle/foes.py, and run tables/build.py";
        else if (tables.configLocalizeStatic.GetConfigByTextE(name) == null && tables.configResourceString.GetConfigByTextE(name) == null)
            yield return $"KINDS in tables/battle/foes.py names it \"{name}\", but there is no such text";
        if (QUtil.FindText(row.Name) == null)
            yield return $"there is no text {row.Name}, which its row refers to";
    }
}
