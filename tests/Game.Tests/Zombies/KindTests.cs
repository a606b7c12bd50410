using System.Runtime.CompilerServices;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Zombies;

/// <summary>Whoever adds a kind of zombie learns here what it still lacks.</summary>
public class KindTests : PlayedGame
{
    /// <summary>Frames in which a battle loads, and one of the dead comes, strikes, dies and goes.</summary>
    const int Longest = 6000;

    /// <summary>A bomber has a fuse, a boss an armour that breaks: blows come until one kills.</summary>
    const int Blow = 1_000_000;

    /// <summary>The way of one of the dead through a battle.</summary>
    sealed class Life(ZombieModel kind)
    {
        ZombieBase? zombie;

        /// <summary>What it has not done yet.</summary>
        public string Missing { get; private set; } = "come in";

        public void Follow(Gameplay battle)
        {
            var game = QSystem.instance;
            foreach (var other in game.zombilePool!.zombiesSpawned.FindAll(other => other.IsOnField && other.ZOMBIE_TYPE != kind))
                other.Despawn();
            zombie ??= game.zombilePool.zombiesSpawned.Find(zombie => zombie.IsOnField && zombie.livingState == ZombieLivingState.ZOMBIE_LIVING);
            if (zombie is null)
                return;
            if (Missing == "come in")
                Missing = "show a body";
            if (Missing == "show a body" && zombie.skinnedMesh is [{ ActiveInHierarchy: true } body] && Resources.Model(body.GetComponent<Figure>()!.Model) != null)
                (Missing, battle.isAttacked) = ("strike", false);
            if (Missing == "strike" && battle.isAttacked)
                Missing = "die";
            if (Missing == "die")
                zombie.BeHitSkill(new Strike { Damage = Blow, Skill = AnimSkill.Fire, Ability = Skill_Type.Fire, Point = zombie.Transform.Position });
            if (Missing == "die" && zombie.isDeadAlready)
                Missing = "go";
            if (Missing == "go" && zombie.isDespawned)
                Missing = "";
        }
    }

    static IEnumerable<ZombieBase> Classes => typeof(ZombieBase).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(ZombieBase)) && !type.IsAbstract)
        .Select(static type => (ZombieBase)RuntimeHelpers.GetUninitializedObject(type));

    public static TheoryData<ZombieModel> Kinds => [.. Classes.Select(static zombie => zombie.ZOMBIE_TYPE).Distinct().Order()];

    [Theory, MemberData(nameof(Kinds))]
    public void Each_comes_is_seen_strikes_dies_and_goes(ZombieModel kind)
    {
        var life = new Life(kind);
        IReadOnlyList<string> errors = [];
        Play(Longest, _ =>
        {
            errors = Log.Errors;
            if (!Gameplay.IsInstanceValid())
            {
                FastPlay.missionID = FirstBattleWith(kind);
                return;
            }
            if (!QSystem.instance.isGameStarted)
                return;
            QSystem.instance.player!.curHP = int.MaxValue;
            life.Follow(Gameplay.instance);
            if (life.Missing == "" || errors.Count > 0)
                Host.Current!.Quit();
        }, options: new GameOptions { Mission = 1 });
        Assert.True(life.Missing == "" && errors.Count == 0, $"A {kind} did not {life.Missing}\n{string.Join('\n', errors)}");
    }

    static int FirstBattleWith(ZombieModel kind)
    {
        var tables = ConfigManager.instance;
        bool Is(int zombie) => tables.configZombie.GetZombieRecord(zombie)?.zombieType == (int)kind;
        return tables.configBattle.FirstOrDefault(battle => battle.battleInfoID > 0
            && (Is(battle.bossID) || QSystem.instance.GetWaves(battle)?.Exists(row => Is(row.IDZombie)) == true))?.battleInfoID
            ?? throw new InvalidOperationException($"No battle brings a {kind}");
    }
}
