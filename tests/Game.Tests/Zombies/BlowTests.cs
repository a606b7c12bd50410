using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Zombies;

/// <summary>An attack does damage only if the attacker is alive, still in the attack, and in reach of the player.</summary>
public class BlowTests : YardRun
{
    /// <summary>Seconds from the start of an attack after which it has hit, but a second one has not.</summary>
    const float Landing = 1;

    public enum Fate { Strikes, Flinches, Dies, IsLeftBehind }

    /// <summary>Zombie ids of the table. Divided by 1000, they give the kind.</summary>
    static readonly int[] attackers = [1000, 6000, 9010, 13000, 15000, 16000, 19030];

    public static TheoryData<int, Fate> Blows
    {
        get
        {
            var all = new TheoryData<int, Fate>();
            foreach (int id in attackers)
                foreach (var fate in Enum.GetValues<Fate>())
                    all.Add(id, fate);
            return all;
        }
    }

    public BlowTests()
    {
        AddWay<CrawlRouteManager>(height: 0, end: 1.8f);
        AddWay<FlyRouteManager>(height: 2, end: 2.7f);
        AddWay<TrollRouteManager>(height: 0, end: 3.8f);
    }

    static void AddWay<T>(float height, float end) where T : RouteManager<T>, new()
    {
        var ways = new SceneObject("Ways").AddComponent<T>();
        var way = new SceneObject("Way", ways.Transform);
        way.AddComponent<Spline>().Points = [new(0, height, 5), new(0, height, end)];
        way.AddComponent<QRoute>();
        ways.Init();
    }

    [Theory, MemberData(nameof(Blows))]
    public void Only_a_living_zombie_in_its_attack_and_in_reach_does_damage(int id, Fate fate)
    {
        var attacker = yard.Send<ZombieBase>((ZombieModel)(id / 1000), id, new Vector3(0, 0, 1.4f), 180, speed: 2);
        (attacker as ZombieDesmodus)?.SetRoute(0);
        (attacker as ZombieCrawlCeiling)?.SetRoute(0);
        Until(() => attacker.stateManager is { currentState: ZombieState.Attack }, 30);
        yard.Player.dameTake = 0;
        if (fate == Fate.Flinches)
            attacker.stateManager!.BeHit(ZombiePart.BodyUpper, AnimSkill.Lightning, false);
        else if (fate == Fate.Dies)
            attacker.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        else if (fate == Fate.IsLeftBehind)
        {
            yard.Player.Transform.Position -= Vector3.UnitZ * 9;
            (attacker as ZombieTroll)?.routeFactor = 0;     // only the troll is driven back
        }
        float begin = Clock.Time;
        Until(() => Clock.Time > begin + Landing);
        Assert.Equal(fate == Fate.Strikes, yard.Player.dameTake > 0);
    }

    [Fact]
    public void A_zombie_thrown_away_from_its_victim_returns_before_it_attacks()
    {
        var cook = new Victim { victimObj = new SceneObject("Cook") };
        cook.SetUp(new Vector3(0, 0, 8), "Cook", radius: 1.2f, hp: 1000);
        cook.victimObj.Transform.Position = cook.Pos;
        var attacker = yard.Send<ZombieWalk>(ZombieModel.Homeless, 1000, new Vector3(0, 0, 9), 180, speed: 2);
        (attacker.curBehavior, attacker.curVictim) = (ZombieBehavior.Attack, cook);
        (attacker.CurTargetPos, attacker.curTargetPosRadius) = (cook.Pos, cook.Radius);
        Until(() => attacker.stateManager is { currentState: ZombieState.Attack }, 30);
        attacker.Transform.Position = attacker.explorer!.Position = new Vector3(0, 0, 12);
        float begin = Clock.Time;
        Until(() => Clock.Time > begin + Landing);
        Assert.Equal(cook.TotalHP, cook.CurHP);
        Until(() => cook.CurHP < cook.TotalHP, 20);
    }

    /// <summary>Seconds after an attack: its clip has not ended yet, or the following pause has started.</summary>
    public static TheoryData<int, float> HitsAfterBlows
    {
        get
        {
            var all = new TheoryData<int, float>();
            foreach (int id in attackers)
                if (id / 1000 != (int)ZombieModel.Troll)        // he does not attack at regular intervals
                    all.Add(id, 0.05f);
            all.Add(attackers[0], 1);
            return all;
        }
    }

    [Theory, MemberData(nameof(HitsAfterBlows))]
    public void A_hit_between_two_attacks_does_not_speed_up_the_next_one(int id, float after)
    {
        var attacker = yard.Send<ZombieBase>((ZombieModel)(id / 1000), id, new Vector3(0, 0, 1.4f), 180, speed: 2);
        (attacker as ZombieDesmodus)?.SetRoute(0);
        (attacker as ZombieCrawlCeiling)?.SetRoute(0);
        UntilStruck();
        float usual = UntilStruck(), hitAt = Clock.Time + after;
        Until(() => Clock.Time >= hitAt);
        attacker.stateManager!.BeHit(ZombiePart.BodyUpper, AnimSkill.None, false);
        Assert.True(attacker.stateManager.IsLock(AnimLock.BeHitting));
        Assert.InRange(after + UntilStruck(), usual - 0.1f, 2 * usual);
        Assert.InRange(UntilStruck(), usual - 0.2f, usual + 0.2f);
    }

    /// <summary>For example by a grenade that explodes while the revive dialog is open.</summary>
    [Fact]
    public void A_zombie_hit_after_its_attack_while_frozen_in_time_attacks_again_later()
    {
        var attacker = yard.Send(ZombieModel.Homeless, 1000, new Vector3(0, 0, 1.4f), 180, speed: 2);
        float usual = UntilStruck() + UntilStruck();
        attacker.SetSlowMotion(0);
        attacker.stateManager!.BeHit(ZombiePart.BodyUpper, AnimSkill.None, false);
        Assert.True(attacker.stateManager.IsLock(AnimLock.BeHitting));
        attacker.ResumeSlowMotion();
        Assert.InRange(UntilStruck(), 0, 2 * usual);
    }

    /// <summary>The navigation agent ahead of it must wait, too. Otherwise the zombie would catch up in one leap.</summary>
    [Fact]
    public void A_zombie_pushed_back_after_its_attack_walks_to_the_next_one()
    {
        yard.Take(GunInfos.GUNID.M3S90);
        var attacker = yard.Send(ZombieModel.Homeless, 1000, new Vector3(0, 0, 1.4f), 180, speed: 2);
        UntilStruck();
        yard.Shoot(attacker, ZombiePart.BodyUpper, 0);
        Until(() => attacker.stateManager!.IsThrown, 1);
        yard.Player.dameTake = 0;
        var place = attacker.Transform.Position;
        Until(() =>
        {
            Assert.InRange(Vector3.Distance(place, attacker.Transform.Position), 0, 0.15f);
            place = attacker.Transform.Position;
            return yard.Player.dameTake > 0;
        }, 30);
    }

    /// <summary>Runs frames until the player is hit. Returns the seconds that this took.</summary>
    float UntilStruck()
    {
        float begin = Clock.Time;
        yard.Player.RefreshHpAndMp();
        yard.Player.dameTake = 0;
        Until(() => yard.Player.dameTake > 0, 30);
        return Clock.Time - begin;
    }
}
