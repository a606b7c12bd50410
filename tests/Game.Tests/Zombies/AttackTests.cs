using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Zombies;

/// <summary>An attack does damage only if the attacker is alive, still in the attack, and in reach of the player.</summary>
public class AttackTests : ZombieTest
{
    /// <summary>Seconds from the start of an attack after which it has hit, but a second one has not.</summary>
    const float HitSeconds = 1;

    public enum AttackOutcome { Strikes, IsInterrupted, Dies, IsOutOfReach }

    /// <summary>Zombie ids of the table. Divided by 1000, they give the kind.</summary>
    static readonly int[] attackers = [1000, 6000, 9010, 13000, 15000, 16000, 19030];

    public static TheoryData<int, AttackOutcome> AttackCases
    {
        get
        {
            var cases = new TheoryData<int, AttackOutcome>();
            foreach (int id in attackers)
                foreach (var outcome in Enum.GetValues<AttackOutcome>())
                    cases.Add(id, outcome);
            return cases;
        }
    }

    public AttackTests()
    {
        AddRoute<CrawlRouteManager>(height: 0, end: 1.8f);
        AddRoute<FlyRouteManager>(height: 2, end: 2.7f);
        AddRoute<TrollRouteManager>(height: 0, end: 3.8f);
    }

    static void AddRoute<T>(float height, float end) where T : RouteManager<T>, new()
    {
        var routes = new SceneObject("Routes").AddComponent<T>();
        var route = new SceneObject("Route", routes.Transform);
        route.AddComponent<Spline>().Points = [new(0, height, 5), new(0, height, end)];
        route.AddComponent<QRoute>();
        routes.Init();
    }

    [Theory, MemberData(nameof(AttackCases))]
    public void Only_a_living_zombie_in_its_attack_and_in_reach_does_damage(int id, AttackOutcome outcome)
    {
        var attacker = yard.Spawn<ZombieBase>((ZombieModel)(id / 1000), id, new Vector3(0, 0, 1.4f), 180, speed: 2);
        (attacker as ZombieDesmodus)?.SetRoute(0);
        (attacker as ZombieCrawlCeiling)?.SetRoute(0);
        RunUntil(() => attacker.stateManager is { currentState: ZombieState.Attack }, 30);
        yard.Player.dameTake = 0;
        if (outcome == AttackOutcome.IsInterrupted)
            attacker.stateManager!.BeHit(ZombiePart.BodyUpper, AnimSkill.Lightning, isExplode: false);
        else if (outcome == AttackOutcome.Dies)
            attacker.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        else if (outcome == AttackOutcome.IsOutOfReach)
        {
            yard.Player.Transform.Position -= Vector3.UnitZ * 9;
            (attacker as ZombieTroll)?.routeFactor = 0;     // only the troll is driven back
        }
        float startTime = Clock.Time;
        RunUntil(() => Clock.Time > startTime + HitSeconds);
        Assert.Equal(outcome == AttackOutcome.Strikes, yard.Player.dameTake > 0);
    }

    [Fact]
    public void A_zombie_thrown_away_from_its_victim_returns_before_it_attacks()
    {
        var cook = new Victim { victimObj = new SceneObject("Cook") };
        cook.SetUp(new Vector3(0, 0, 8), "Cook", radius: 1.2f, hp: 1000);
        cook.victimObj.Transform.Position = cook.Pos;
        var attacker = yard.Spawn<ZombieWalk>(ZombieModel.Homeless, 1000, new Vector3(0, 0, 9), 180, speed: 2);
        (attacker.curBehavior, attacker.curVictim) = (ZombieBehavior.Attack, cook);
        (attacker.CurTargetPos, attacker.curTargetPosRadius) = (cook.Pos, cook.Radius);
        RunUntil(() => attacker.stateManager is { currentState: ZombieState.Attack }, 30);
        attacker.Transform.Position = attacker.explorer!.Position = new Vector3(0, 0, 12);
        float startTime = Clock.Time;
        RunUntil(() => Clock.Time > startTime + HitSeconds);
        Assert.Equal(cook.TotalHP, cook.CurHP);
        RunUntil(() => cook.CurHP < cook.TotalHP, 20);
    }

    /// <summary>Seconds after an attack: its clip has not ended yet, or the following pause has started.</summary>
    public static TheoryData<int, float> HitsAfterAttacks
    {
        get
        {
            var cases = new TheoryData<int, float>();
            foreach (int id in attackers)
                if (id / 1000 != (int)ZombieModel.Troll)        // he does not attack at regular intervals
                    cases.Add(id, 0.05f);
            cases.Add(attackers[0], 1);
            return cases;
        }
    }

    [Theory, MemberData(nameof(HitsAfterAttacks))]
    public void A_hit_between_two_attacks_does_not_speed_up_the_next_one(int id, float after)
    {
        var attacker = yard.Spawn<ZombieBase>((ZombieModel)(id / 1000), id, new Vector3(0, 0, 1.4f), 180, speed: 2);
        (attacker as ZombieDesmodus)?.SetRoute(0);
        (attacker as ZombieCrawlCeiling)?.SetRoute(0);
        RunUntilPlayerIsHit();
        float normalInterval = RunUntilPlayerIsHit(), hitTime = Clock.Time + after;
        RunUntil(() => Clock.Time >= hitTime);
        attacker.stateManager!.BeHit(ZombiePart.BodyUpper, AnimSkill.None, isExplode: false);
        Assert.True(attacker.stateManager.IsLock(AnimLock.BeHitting));
        Assert.InRange(after + RunUntilPlayerIsHit(), normalInterval - 0.1f, 2 * normalInterval);
        Assert.InRange(RunUntilPlayerIsHit(), normalInterval - 0.2f, normalInterval + 0.2f);
    }

    /// <summary>For example by a grenade that explodes while the revive dialog is open.</summary>
    [Fact]
    public void A_zombie_hit_after_its_attack_while_time_is_stopped_attacks_again_later()
    {
        var attacker = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 1.4f), 180, speed: 2);
        float normalInterval = RunUntilPlayerIsHit() + RunUntilPlayerIsHit();
        attacker.SetSlowMotion(0);
        attacker.stateManager!.BeHit(ZombiePart.BodyUpper, AnimSkill.None, isExplode: false);
        Assert.True(attacker.stateManager.IsLock(AnimLock.BeHitting));
        attacker.ResumeSlowMotion();
        Assert.InRange(RunUntilPlayerIsHit(), 0, 2 * normalInterval);
    }

    /// <summary>The navigation agent ahead of it must wait, too. Otherwise the zombie would catch up in one leap.</summary>
    [Fact]
    public void A_zombie_pushed_back_after_its_attack_walks_to_the_next_one()
    {
        yard.EquipGun(GunInfos.GUNID.M3S90);
        var attacker = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 1.4f), 180, speed: 2);
        RunUntilPlayerIsHit();
        yard.Shoot(attacker, ZombiePart.BodyUpper, 0);
        RunUntil(() => attacker.stateManager!.IsPushedBack, 1);
        yard.Player.dameTake = 0;
        var position = attacker.Transform.Position;
        RunUntil(() =>
        {
            Assert.InRange(Vector3.Distance(position, attacker.Transform.Position), 0, 0.15f);
            position = attacker.Transform.Position;
            return yard.Player.dameTake > 0;
        }, 30);
    }

    /// <summary>Runs frames until the player is hit. Returns the seconds that this took.</summary>
    float RunUntilPlayerIsHit()
    {
        float startTime = Clock.Time;
        yard.Player.RefreshHpAndMp();
        yard.Player.dameTake = 0;
        RunUntil(() => yard.Player.dameTake > 0, 30);
        return Clock.Time - startTime;
    }
}
