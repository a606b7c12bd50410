using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Zombies;

public class BossTests : ZombieTest
{
    public BossTests() => yard.EquipGun(GunInfos.GUNID.AK47);

    [Fact]
    public void Rockys_stone_hurts_unless_it_is_shot_down()
    {
        var rocky = yard.Spawn<ZombieBoss1>(ZombieModel.Rocky, 9010, new Vector3(0, 0, 16), 180, speed: 1);
        OBThrowByZombie? FindFlyingStone() =>
            yard.Pool.GetComponentsInChildren<OBThrowByZombie>().Find(static position => position.cankill && position.SceneObject.ActiveInHierarchy);
        RunUntil(() => FindFlyingStone() != null, 7);       // later, the player would often interrupt him before he throws
        var firstStone = FindFlyingStone()!;
        var (camera, position) = (yard.Player.Transform.Position, firstStone.obThrow!.Transform.Position);
        Assert.True(QUtil.GetZombieColForGun(camera, position + position - camera, 0, out var hits));
        Assert.Contains(hits, static hit => hit.Collider?.GetComponent<ZombiePartDetectOnHit>() is { part: ZombiePart.Stone });
        firstStone.Behit(position, firstStone.currentHealth, isCrit: false);
        Assert.True(firstStone.Destroyed());
        RunUntil(() => FindFlyingStone() is null, 3);
        Assert.Equal(0, yard.Player.dameTake);
        RunUntil(() => yard.Player.dameTake > 0, 40);
        Assert.False(rocky.isDead());
        AssertNoFaults(Log.Errors);
    }

    /// <summary>The walk before a throw consists of two states that play the same clip.</summary>
    [Fact]
    public void Rockys_arms_swing_without_a_jump_until_he_throws()
    {
        var rocky = yard.Spawn<ZombieBoss1>(ZombieModel.Rocky, 9010, new Vector3(0, 0, 16), 180, speed: 1);
        RunUntil(() => rocky.stateManager is { currentState: ZombieState.Move }, 4);
        var hand = rocky.GetComponent<Figure>()!.GetBone("Bip001 L Hand")!;
        var previous = hand.Position;
        RunUntil(() =>
        {
            Assert.InRange(Vector3.Distance(hand.Position, previous), 0, 0.15f);
            previous = hand.Position;
            return rocky.stateManager is { currentState: ZombieState.Throw };
        }, 7);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Rocky_holds_a_stone_only_while_he_throws(bool isInterrupted)
    {
        var rocky = yard.Spawn<ZombieBoss1>(ZombieModel.Rocky, 9010, new Vector3(0, 0, 16), 180, speed: 1);
        RunUntil(() => rocky.hasStone, 40);
        if (isInterrupted)
            rocky.stateManager!.BeHit(ZombiePart.None, AnimSkill.Fire, isExplode: false);
        RunUntil(() => rocky.stateManager!.currentState == ZombieState.Move, 10);
        Assert.DoesNotContain(rocky.stones, stone => stone.ActiveInHierarchy && stone.Transform.Parent.OrNull() != yard.Pool.Transform);
    }

    /// <summary>His death clip ends shortly before he explodes.</summary>
    [Fact]
    public void A_dead_boss_stays_on_the_ground_until_he_explodes()
    {
        var rocky = yard.Spawn<ZombieBoss1>(ZombieModel.Rocky, 9010, new Vector3(0, 0, 16), 180, speed: 1);
        RunUntil(() => rocky.stateManager is { currentState: ZombieState.Move }, 4);
        float GetHeadHeight() => rocky.GetComponent<Figure>()!.GetBone("Bip001 Head")!.Position.Y;
        float heightBefore = GetHeadHeight(), startTime = Clock.Time;
        rocky.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        RunUntil(() => Clock.Time > startTime + 3.46f);
        Assert.InRange(GetHeadHeight(), 0, heightBefore / 2);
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
        for (int step = 0; step < 500 && !armour.WearDown(FrameSeconds); step++)
            Assert.Equal(eBossState.HaveArmor, armour.State);
        Assert.Equal(eBossState.NoneArmor, armour.State);
        Assert.Equal(30, armour.Absorb(30));
        armour.Recover(regenerates: true);
        Assert.False(armour.Regenerate(60));
        Assert.True(armour.Regenerate(60));
        Assert.Equal((eBossState.HaveArmor, 100), (armour.State, armour.Points));
        Assert.Equal(0, armour.Absorb(100));
    }

    /// <summary>After his third attack he gathers strength. A rage that starts just before that must not prevent it.</summary>
    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.9f)]
    [InlineData(1.5f)]
    public void The_troll_keeps_attacking_after_a_slow_motion(float delay)
    {
        var troll = SpawnTroll();
        bool HasHitPlayer()
        {
            bool hasHit = yard.Player.dameTake > 0;
            (yard.Player.dameTake, yard.Player.curHP) = (0, yard.Player.maxHP);
            return hasHit;
        }
        for (int attack = 0; attack < 3; attack++)
            RunUntil(HasHitPlayer, 40);
        float startTime = Clock.Time;
        RunUntil(() => Clock.Time > startTime + delay);
        troll.SetSlowMotion(0.1f);
        startTime = Clock.Time;
        RunUntil(() => Clock.Time > startTime + 5);
        troll.ResumeSlowMotion();
        HasHitPlayer();
        RunUntil(HasHitPlayer, 15);
        RunUntil(HasHitPlayer, 15);
    }

    [Fact]
    public void A_troll_driven_back_by_broken_armour_returns()
    {
        var troll = SpawnTroll();
        RunUntil(() => troll.stateManager is { currentState: ZombieState.Attack }, 40);
        troll.stateManager!.BeHit(ZombiePart.None, AnimSkill.Fire, isExplode: false);
        RunUntil(() => troll.routeFactor < 0.9f, 3);
        yard.Player.dameTake = 0;
        RunUntil(() => yard.Player.dameTake > 0, 15);
        Assert.Equal(1, troll.routeFactor);
    }

    /// <summary>The clip of that state keeps playing on a lower layer and raises its events repeatedly.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_troll_glows_only_while_he_gathers_strength(bool isDrivenBack)
    {
        var troll = SpawnTroll();
        yard.Player.curHP = 100_000;
        RunUntil(() => troll.effectIncrease!.ActiveSelf, 60);
        if (isDrivenBack)
            troll.stateManager!.BeHit(ZombiePart.None, AnimSkill.Fire, isExplode: false);
        RunUntil(() => troll.stateManager!.currentState == ZombieState.Idle);
        Assert.False(troll.effectIncrease!.ActiveSelf);
    }

    /// <summary>Spawns the troll, who takes one of two routes.</summary>
    ZombieTroll SpawnTroll()
    {
        var routes = new SceneObject("Routes").AddComponent<TrollRouteManager>();
        foreach (float side in (ReadOnlySpan<float>)[-2, 2])
        {
            var route = new SceneObject("Route", routes.Transform);
            route.AddComponent<Spline>().Points = [new(side, 0, 12), new(0, 0, 3)];
            route.AddComponent<QRoute>();
        }
        routes.Init();
        return yard.Spawn<ZombieTroll>(ZombieModel.Troll, 19030, default, speed: 2);
    }

    [Fact]
    public void A_troll_killed_just_before_the_howl_of_his_retreat_still_dies()
    {
        var troll = SpawnTroll();
        RunUntil(() => troll.timeIncrease > 1, 60);
        troll.damageAimTake = troll.rightAimBoss;                   // this interrupts his gathering of strength
        RunUntil(() => troll.stateManager!.currentState == ZombieState.MoveBack);
        troll.routeFactor = 0.401f;
        troll.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        RunUntil(() => troll.isDespawned);
    }

    /// <summary>A rage starts, or the player is asked whether to revive, while he retreats.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    public void The_butcher_retreats_at_the_same_speed_after_a_slow_motion(float speedFactor)
    {
        var butcher = SpawnButcher();
        butcher.Transform.Position = new Vector3(0, 0, 9);
        butcher.DamageDownDone();
        RunUntil(() => butcher.Transform.Position.Z > 9.5f);
        float before = MeasureSpeed();
        butcher.SetSlowMotion(speedFactor);
        Assert.Equal(before * speedFactor, MeasureSpeed(), 0.05f);
        butcher.ResumeSlowMotion();
        Assert.Equal(before, MeasureSpeed(), 0.1f);
        AssertNoFaults(Log.Errors);

        float MeasureSpeed()
        {
            RunFor(0.4f);
            float from = butcher.Transform.Position.Z;
            RunFor(1);
            return butcher.Transform.Position.Z - from;
        }
    }

    /// <summary>Spawns the butcher, and waits until he throws from the stall in the middle.</summary>
    ZombieBossButcher SpawnButcher()
    {
        var arena = new SceneObject("Arena").AddComponent<ButcherPositionManager>();
        Transform CreatePosition(float x, float z)
        {
            var position = new SceneObject("Place").Transform;
            position.Position = new Vector3(x, -0.14f, z);         // marked below the pavement on which he stands
            return position;
        }
        arena.GunAttackPos = [.. new float[] { -8, -4, 0, 4, 8 }.Select(x => CreatePosition(x, 22))];
        arena.MovingCheckPoint = [CreatePosition(-4, 12), CreatePosition(0, 12), CreatePosition(4, 12)];
        var butcher = yard.Spawn<ZombieBossButcher>(ZombieModel.Butcher, 21070, new Vector3(0, 0, 9), 180, speed: 4.5f,
            prepare: butcher => butcher.CurTargetIndex = 2);
        RunUntil(() => butcher.stateManager is { currentState: ZombieState.Attack }, 15);
        return butcher;
    }

    [Fact]
    public void The_butcher_retreats_only_to_the_edge_of_the_floor()
    {
        var butcher = SpawnButcher();
        ZombieYard.AddFloor(size: 30);
        butcher.Transform.Position = new Vector3(0, 0, 13);
        butcher.DamageDownDone();
        RunUntil(() => butcher.stateManager!.moveType == AnimMoveType.MoveWalk1, 5);
        RunUntil(() => butcher.stateManager!.moveType == AnimMoveType.MoveRun1, 5);
    }

    [Fact]
    public void The_butcher_breaks_railings_by_running_into_them()
    {
        var railing = new SceneObject("Railing").AddComponent<Door>();
        SpawnButcher().AttackObstacle(railing);
        Assert.Equal(ObstacleBase.ObstacleState.Down, railing.State);
    }

    [Fact]
    public void The_butcher_charges_though_his_armour_breaks_before_the_howl()
    {
        var butcher = SpawnButcher();
        RunUntil(() => butcher.stateManager is { currentState: ZombieState.Move }, 5);
        butcher.stateManager!.SetLock(AnimLock.BeHitting);
        butcher.stateManager.Howl();
        RunUntil(() => butcher.stateManager.currentState == ZombieState.Howl, 1);
        RunUntil(() => !butcher.isProtected(), 5);
    }
}
