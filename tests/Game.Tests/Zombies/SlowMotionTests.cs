using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Zombies;

/// <summary>Ice and slow motion affect zombies in the middle of other actions.</summary>
public class SlowMotionTests : ZombieTest
{
    const float SpeedFactor = 0.1f;

    /// <summary>Id of a script step that walks at 1.15 metres per second.</summary>
    const string WalkToPlayer = "10";

    public SlowMotionTests() => yard.EquipGun(GunInfos.GUNID.AK47);

    [Fact]
    public void A_toad_frozen_during_a_hop_lands_and_continues_later()
    {
        var toad = yard.Spawn<ZombieToad>(ZombieModel.Toad, 20000, new Vector3(0, 0, 16), 180, speed: 1.8f);
        RunUntil(() => toad.Transform.Position.Y is > 0.4f and < 2, 8);        // in the middle of a hop
        toad.FreezeZombie();
        RunFor(1);
        for (int frame = 0; frame < 60; frame++)
        {
            GameLoop.Frame(FrameSeconds);
            Assert.Equal(0, toad.Transform.Position.Y, 0.01f);
        }
        toad.UnfreezeZombie();
        RunUntil(() => toad.Transform.Position.Y > 0.4f, 3);
    }

    [Theory]
    [InlineData(ZombieModel.CrawlCeiling, 6000)]
    [InlineData(ZombieModel.Desmodus, 15000)]
    public void A_frozen_zombie_that_dies_high_up_falls(ZombieModel kind, int id)
    {
        var zombie = SpawnHigh(kind, id);
        zombie.FreezeZombie();
        zombie.ReduceHPBySkill(AnimSkill.Ice, zombie.totalHP);
        RunUntil(() => GetPelvisHeight(zombie) < 0.6f, 3);
    }

    [Fact]
    public void A_frozen_zombie_killed_by_flames_falls()
    {
        var zombie = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 12), 180);
        RunFor(1);
        zombie.FreezeZombie();
        zombie.BeHitSkill(new HitInfo { Damage = zombie.totalHP, Ability = Skill_Type.FireEnvir, Flame = new SceneObject("Flame").AddComponent<Flame>() });
        RunUntil(() => GetPelvisHeight(zombie) < 0.6f, 2);
    }

    [Theory]
    [InlineData(ZombieModel.CrawlCeiling, 6000)]
    [InlineData(ZombieModel.Desmodus, 15000)]
    public void A_fall_interrupted_by_slow_motion_continues_after_it(ZombieModel kind, int id)
    {
        var zombie = SpawnHigh(kind, id);
        zombie.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
        RunUntil(() => zombie.isDestroying, 1);
        zombie.SetSlowMotion(SpeedFactor);
        RunFor(5.5f);
        Assert.True(GetPelvisHeight(zombie) > 1);
        zombie.ResumeSlowMotion();
        RunUntil(() => GetPelvisHeight(zombie) < 0.6f, 1);
    }

    [Fact]
    public void A_zombie_killed_in_slow_motion_stays_visible_until_it_has_fallen()
    {
        var zombie = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 12), 180);
        RunUntil(() => zombie.livingState == ZombieLivingState.ZOMBIE_LIVING, 4);
        Gameplay.instance.zombiesState = Gameplay.eZombiesState.SlowMotion;
        zombie.SetSlowMotion(SpeedFactor);
        zombie.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
        RunFor(4);
        Assert.Equal(0, zombie.skinnedMesh[0].GetComponent<Figure>()!.DissolveFraction);
        Gameplay.instance.zombiesState = Gameplay.eZombiesState.None;
        zombie.ResumeSlowMotion();
        RunUntil(() => zombie.animManager!.SecondsLeft < 0.1f, 4);
        Assert.Equal(0, zombie.skinnedMesh[0].GetComponent<Figure>()!.DissolveFraction);
    }

    static float GetPelvisHeight(ZombieBase zombie)
    {
        var figure = zombie.GetComponent<Figure>()!;
        return (figure.GetBone("Bip001 Pelvis") ?? figure.GetBone("Bone001")!).Position.Y;
    }

    /// <summary>The animation of legs and wings is slowed by the same factor as the movement, not twice.</summary>
    [Theory]
    [InlineData(ZombieModel.CrawlCeiling, 6000)]
    [InlineData(ZombieModel.Desmodus, 15000)]
    public void Animations_are_slowed_like_the_movement(ZombieModel kind, int id)
    {
        var zombie = SpawnHigh(kind, id);
        float before = zombie.animManager!.PlaybackSpeed;
        zombie.SetSlowMotion(SpeedFactor);
        RunFor(0.1f);
        Assert.InRange(zombie.animManager.PlaybackSpeed / before, 0.08f, 0.12f);
    }

    ZombieBase SpawnHigh(ZombieModel kind, int id)
    {
        AddRoute<CrawlRouteManager>();
        AddRoute<FlyRouteManager>();
        var spawned = yard.Spawn<ZombieOnRoute>(kind, id, default, speed: 2.6f, prepare: static zombie =>
        {
            (zombie as ZombieCrawlCeiling)?.SetRoute(0);
            (zombie as ZombieDesmodus)?.SetRoute(0);
        });
        RunUntil(() => spawned.routeFactor > 0.1f, 5);
        return spawned;
    }

    static void AddRoute<T>() where T : RouteManager<T>, new()
    {
        var routes = new SceneObject("Routes").AddComponent<T>();
        var route = new SceneObject("Route", routes.Transform);
        route.AddComponent<Spline>().Points = [new(0, 4, 20), new(0, 3, 3)];
        route.AddComponent<QRoute>();
        routes.Init();
    }

    [Fact]
    public void Zombies_spawned_during_a_slow_motion_are_slow()
    {
        QTutorialManager.isSlowMotion = true;
        var zombie = yard.Spawn(ZombieModel.Homeless, 1003, new Vector3(0, 0, 20), 180);
        RunUntil(() => zombie.livingState == ZombieLivingState.ZOMBIE_LIVING, 4);
        Assert.InRange(zombie.animManager!.curAnimSpeed, 0, 0.5f);
    }

    [Theory]
    [InlineData(ZombieModel.Rocky, 9010)]
    [InlineData(ZombieModel.Venom, 16000)]
    [InlineData(ZombieModel.Scientist, 22000)]
    public void Thrown_objects_freeze_with_their_thrower(ZombieModel kind, int id)
    {
        var thrower = yard.Spawn<ZombieWalkingKind>(kind, id, new Vector3(0, 0, 16), 180, speed: 1);
        OBThrowByZombie? thrown = null;
        RunUntil(() => (thrown = yard.Pool.GetComponentsInChildren<OBThrowByZombie>().Find(static projectile => projectile.cankill)) != null, 30);
        thrower.SetSlowMotion(0);
        RunFor(FrameSeconds);
        var position = thrown!.Transform.Position;
        RunFor(3);
        Assert.Equal(position, thrown.Transform.Position);
        thrower.ResumeSlowMotion();
        RunUntil(() => thrown.reach, 4);
    }

    [Fact]
    public void A_crawling_zombie_is_not_faster_after_a_slow_motion()
    {
        var zombie = yard.Spawn(ZombieModel.Homeless, 1003, new Vector3(0, 0, 20), 180, speed: 1);
        RunUntil(() => zombie.stateManager is { currentState: ZombieState.Move }, 4);
        Assert.True(yard.Shoot(zombie, ZombiePart.LeftLegBelow, zombie.curLLegHP));
        RunUntil(() => zombie.stateManager!.currentState == ZombieState.ChangeState, 1);
        Assert.False(zombie.zombieEquipment!.hasShield);
        zombie.SetSlowMotion(SpeedFactor);
        RunUntil(() => zombie.stateManager is ZombieCrawlStateManager, 40);
        Assert.Equal(SpeedFactor, zombie.animManager!.curAnimSpeed);
        float slowed = zombie.moveSpeed;
        zombie.ResumeSlowMotion();
        Assert.Equal(0.3f, zombie.moveSpeed, 0.001f);
        Assert.Equal(0.03f, slowed, 0.001f);
    }

    /// <summary>Each walk in a script has its own speed. A shot that the zombie hears may start the next one.</summary>
    [Fact]
    public void The_next_script_step_does_not_cancel_a_slow_motion()
    {
        var zombie = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 20), 180);
        RunUntil(() => zombie.stateManager is { currentState: ZombieState.Move }, 4);
        zombie.SetSlowMotion(SpeedFactor);
        zombie.SetAction(WalkToPlayer);
        Assert.Equal(0.115f, zombie.moveSpeed, 0.001f);
        zombie.ResumeSlowMotion();
        Assert.True(yard.Shoot(zombie, ZombiePart.LeftLegBelow, zombie.curLLegHP));
        RunUntil(() => zombie.stateManager is ZombieCrawlStateManager, 4);
        zombie.SetAction(WalkToPlayer);
        Assert.Equal(0.345f, zombie.moveSpeed, 0.001f);
    }

    [Fact]
    public void A_boss_whose_armour_breaks_in_slow_motion_is_pushed_back_slowly()
    {
        var rocky = yard.Spawn<ZombieBoss1>(ZombieModel.Rocky, 9010, new Vector3(0, 0, 10), 180, speed: 1);
        RunUntil(() => rocky.stateManager is { currentState: ZombieState.Move }, 4);
        rocky.SetSlowMotion(SpeedFactor);
        rocky.BeHit(new HitInfo { Damage = 2 * rocky.armor, Part = ZombiePart.BodyUpper });
        RunUntil(() => rocky.stateManager!.currentState == ZombieState.BeHit, 20);
        float before = rocky.Transform.Position.Z;
        RunFor(2);
        Assert.InRange(rocky.Transform.Position.Z - before, 0.1f, 0.6f);
    }

    [Fact]
    public void Ice_outlasts_a_fire_that_goes_out()
    {
        const byte Seconds = 8;
        var zombie = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 20), 180);
        RunUntil(() => zombie.stateManager is { currentState: ZombieState.Move }, 4);
        zombie.BeHit(new HitInfo { Damage = 1, Part = ZombiePart.BodyUpper, ByFlameThrower = true });
        zombie.zombieSbApEffControl!.InitializeSpAb(new SkillSpAbConfig(), default, Skill_Type.Ice, isRagdoll: false, Seconds);
        RunUntil(() => !zombie.beingFire, 6);
        Assert.True(zombie.beingFrozen);
        RunFor(Seconds);
        Assert.False(zombie.beingFrozen);
    }

    [Fact]
    public void Ice_lasts_the_full_time_after_a_respawn()
    {
        const int Seconds = 2;
        ZombieWalk? previous = null;
        foreach (float frozenSeconds in new[] { 0.9f, Seconds - 0.1f })
        {
            // The first zombie despawns while it is frozen. The second one reuses its object, and the old
            // timer must not end the new ice.
            var zombie = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 20), 180);
            Assert.Same(previous ?? zombie, zombie);
            RunUntil(() => zombie.livingState == ZombieLivingState.ZOMBIE_LIVING, 4);
            zombie.zombieSbApEffControl!.InitializeSpAb(new SkillSpAbConfig { timeAlive = Seconds }, default, Skill_Type.Ice, isRagdoll: false, 0);
            RunFor(frozenSeconds);
            Assert.True(zombie.beingFrozen);
            zombie.ZombieDisappear();
            previous = zombie;
        }
    }

    [Fact]
    public void Ice_ends_when_a_boss_dies()
    {
        var rocky = yard.Spawn<ZombieBoss1>(ZombieModel.Rocky, 9010, new Vector3(0, 0, 16), 180, speed: 1);
        RunUntil(() => rocky.stateManager is { currentState: ZombieState.Move }, 4);
        rocky.FreezeZombie();
        rocky.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        RunUntil(() => !rocky.beingFrozen, 1);
        Assert.All(rocky.skinnedMesh, static body => Assert.Equal(Color.White, body.GetComponent<Figure>()!.Tint));
    }
}
