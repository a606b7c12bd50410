using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Zombies;

public class BossTests : YardRun
{
    public BossTests() => yard.Take(GunInfos.GUNID.AK47);

    [Fact]
    public void Rockys_stone_hurts_unless_it_is_shot_down()
    {
        var rocky = yard.Send<ZombieBoss1>(ZombieModel.Rocky, 9010, new Vector3(0, 0, 16), 180, speed: 1);
        OBThrowByZombie? Flying() => yard.Pool.GetComponentsInChildren<OBThrowByZombie>().Find(static stone => stone.cankill && stone.SceneObject.ActiveInHierarchy);
        Until(() => Flying() != null, 40);
        var first = Flying()!;
        var (eye, stone) = (yard.Player.Transform.Position, first.obThrow!.Transform.Position);
        Assert.True(QUtil.GetZombieColForGun(eye, stone + stone - eye, 0, out var met));
        Assert.Contains(met, static hit => hit.Collider?.GetComponent<ZombiePartDetectOnHit>() is { part: ZombiePart.Stone });
        first.Behit(stone, first.currentHealth, false);
        Assert.True(first.Destroyed());
        Until(() => Flying() is null, 3);
        Assert.Equal(0, yard.Player.dameTake);
        Until(() => yard.Player.dameTake > 0, 40);
        Assert.False(rocky.isDead());
        Sound(Log.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Rocky_holds_a_stone_only_while_he_throws(bool isCutShort)
    {
        var rocky = yard.Send<ZombieBoss1>(ZombieModel.Rocky, 9010, new Vector3(0, 0, 16), 180, speed: 1);
        Until(() => rocky.hasStone, 40);
        if (isCutShort)
            rocky.stateManager!.BeHit(ZombiePart.None, AnimSkill.Fire, false);
        Until(() => rocky.stateManager!.currentState == ZombieState.Move, 10);
        Assert.DoesNotContain(rocky.stones, stone => stone.ActiveInHierarchy && stone.Transform.Parent.OrNull() != yard.Pool.Transform);
    }

    /// <summary>His death clip ends shortly before he explodes.</summary>
    [Fact]
    public void A_dead_boss_stays_on_the_ground_until_he_explodes()
    {
        var rocky = yard.Send<ZombieBoss1>(ZombieModel.Rocky, 9010, new Vector3(0, 0, 16), 180, speed: 1);
        Until(() => rocky.stateManager is { currentState: ZombieState.Move }, 4);
        float Head() => rocky.GetComponent<Figure>()!.Bone("Bip001 Head")!.Position.Y;
        float standing = Head(), begin = Clock.Time;
        rocky.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        Until(() => Clock.Time > begin + 3.46f);
        Assert.InRange(Head(), 0, standing / 2);
    }

    /// <summary>
    /// Only damage that exceeds the armour costs health. The armour then breaks, regenerates and protects again.
    /// </summary>
    [Fact]
    public void The_armour_of_a_boss_breaks_and_regenerates()
    {
        var armour = new BossArmor();
        armour.Begin(100);
        Assert.Equal(0, armour.Absorb(60));
        Assert.Equal(50, armour.Absorb(150));
        for (int step = 0; step < 500 && !armour.Wear(Step); step++)
            Assert.Equal(eBossState.HaveArmor, armour.State);
        Assert.Equal(eBossState.NoneArmor, armour.State);
        Assert.Equal(30, armour.Absorb(30));
        armour.Recover(grows: true);
        Assert.False(armour.Grow(60));
        Assert.True(armour.Grow(60));
        Assert.Equal((eBossState.HaveArmor, 100), (armour.State, armour.Points));
        Assert.Equal(0, armour.Absorb(100));
    }

    /// <summary>After his third attack he gathers strength. A rage that starts just before that must not prevent it.</summary>
    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.9f)]
    [InlineData(1.5f)]
    public void The_troll_keeps_attacking_after_a_slow_motion(float rested)
    {
        var troll = SendTroll();
        bool HasStruck()
        {
            bool hasStruck = yard.Player.dameTake > 0;
            (yard.Player.dameTake, yard.Player.curHP) = (0, yard.Player.maxHP);
            return hasStruck;
        }
        for (int blow = 0; blow < 3; blow++)
            Until(HasStruck, 40);
        float since = Clock.Time;
        Until(() => Clock.Time > since + rested);
        troll.SetSlowMotion(0.1f);
        since = Clock.Time;
        Until(() => Clock.Time > since + 5);
        troll.ResumeSlowMotion();
        HasStruck();
        Until(HasStruck, 15);
        Until(HasStruck, 15);
    }

    [Fact]
    public void A_troll_driven_back_by_broken_armour_returns()
    {
        var troll = SendTroll();
        Until(() => troll.stateManager is { currentState: ZombieState.Attack }, 40);
        troll.stateManager!.BeHit(ZombiePart.None, AnimSkill.Fire, false);
        Until(() => troll.routeFactor < 0.9f, 3);
        yard.Player.dameTake = 0;
        Until(() => yard.Player.dameTake > 0, 15);
        Assert.Equal(1, troll.routeFactor);
    }

    /// <summary>The clip of that state keeps playing on a lower layer and raises its events repeatedly.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_troll_glows_only_while_he_gathers_strength(bool isDrivenBack)
    {
        var troll = SendTroll();
        yard.Player.curHP = 100_000;
        Until(() => troll.effectIncrease!.ActiveSelf, 60);
        if (isDrivenBack)
            troll.stateManager!.BeHit(ZombiePart.None, AnimSkill.Fire, false);
        Until(() => troll.stateManager!.currentState == ZombieState.Idle);
        Assert.False(troll.effectIncrease!.ActiveSelf);
    }

    /// <summary>Spawns the troll, who takes one of two routes.</summary>
    ZombieTroll SendTroll()
    {
        var ways = new SceneObject("Ways").AddComponent<TrollRouteManager>();
        foreach (float side in (ReadOnlySpan<float>)[-2, 2])
        {
            var way = new SceneObject("Way", ways.Transform);
            way.AddComponent<Spline>().Points = [new(side, 0, 12), new(0, 0, 3)];
            way.AddComponent<QRoute>();
        }
        ways.Init();
        return yard.Send<ZombieTroll>(ZombieModel.Troll, 19030, default, speed: 2);
    }

    [Fact]
    public void A_troll_killed_just_before_the_howl_of_his_retreat_still_dies()
    {
        var troll = SendTroll();
        Until(() => troll.timeIncrease > 1, 60);
        troll.damageAimTake = troll.rightAimBoss;                   // this interrupts his gathering of strength
        Until(() => troll.stateManager!.currentState == ZombieState.MoveBack);
        troll.routeFactor = 0.401f;
        troll.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        Until(() => troll.isDespawned);
    }

    /// <summary>A rage starts, or the player is asked whether to revive, while he retreats.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    public void The_butcher_retreats_at_the_same_speed_after_a_slow_motion(float speedFactor)
    {
        var butcher = SendButcher();
        butcher.Transform.Position = new Vector3(0, 0, 9);
        butcher.DamageDownDone();
        Until(() => butcher.Transform.Position.Z > 9.5f);
        float before = Pace();
        butcher.SetSlowMotion(speedFactor);
        Assert.Equal(before * speedFactor, Pace(), 0.05f);
        butcher.ResumeSlowMotion();
        Assert.Equal(before, Pace(), 0.1f);
        Sound(Log.Errors);

        float Pace()
        {
            for (int frame = 0; frame < 20; frame++)
                GameLoop.Frame(Step);
            float from = butcher.Transform.Position.Z;
            for (int frame = 0; frame < 50; frame++)
                GameLoop.Frame(Step);
            return butcher.Transform.Position.Z - from;
        }
    }

    /// <summary>Spawns the butcher, and waits until he throws from the stall in the middle.</summary>
    ZombieBossButcher SendButcher()
    {
        var arena = new SceneObject("Arena").AddComponent<ButcherPositionManager>();
        Transform At(float x, float z)
        {
            var place = new SceneObject("Place").Transform;
            place.Position = new Vector3(x, -0.14f, z);         // marked below the pavement on which he stands
            return place;
        }
        arena.GunAttackPos = [.. new float[] { -8, -4, 0, 4, 8 }.Select(x => At(x, 22))];
        arena.MovingCheckPoint = [At(-4, 12), At(0, 12), At(4, 12)];
        var butcher = yard.Send<ZombieBossButcher>(ZombieModel.Butcher, 21070, new Vector3(0, 0, 9), 180, speed: 4.5f,
            prepare: butcher => butcher.CurTargetIndex = 2);
        Until(() => butcher.stateManager is { currentState: ZombieState.Attack }, 15);
        return butcher;
    }

    [Fact]
    public void The_butcher_retreats_only_to_the_end_of_the_ground()
    {
        var butcher = SendButcher();
        ZombieYard.AddFloor(size: 30);
        butcher.Transform.Position = new Vector3(0, 0, 13);
        butcher.DamageDownDone();
        Until(() => butcher.stateManager!.moveType == AnimMoveType.MoveWalk1, 5);
        Until(() => butcher.stateManager!.moveType == AnimMoveType.MoveRun1, 5);
    }

    [Fact]
    public void The_butcher_breaks_railings_by_running_into_them()
    {
        var railing = new SceneObject("Railing").AddComponent<Door>();
        SendButcher().AttackObstacle(railing);
        Assert.Equal(ObstacleBase.ObstacleState.Down, railing.State);
    }

    [Fact]
    public void The_butcher_charges_though_his_armour_breaks_before_the_howl()
    {
        var butcher = SendButcher();
        Until(() => butcher.stateManager is { currentState: ZombieState.Move }, 5);
        butcher.stateManager!.SetLock(AnimLock.BeHitting);
        butcher.stateManager.Howl();
        Until(() => butcher.stateManager.currentState == ZombieState.Howl, 1);
        Until(() => !butcher.isProtected(), 5);
    }
}
