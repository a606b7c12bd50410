using System.Numerics;
using System.Reflection;
using Morvane.Engine;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Zombies;

public class ZombieLifeTests : ZombieTest
{
    static readonly HitInfo explosion = new()
    {
        Damage = 10_000, Direction = Vector3.UnitZ, Ability = Skill_Type.Fire, Skill = AnimSkill.Fire, IsRagdoll = true
    };

    [Fact]
    public void A_zombie_spawns_attacks_dies_and_returns_to_the_pool()
    {
        var zombie = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 6), 180);
        RunUntil(() => zombie.livingState == ZombieLivingState.ZOMBIE_LIVING, 0.5f);
        RunUntil(() => zombie.stateManager!.currentState == ZombieState.Move, 2);
        RunUntil(() => zombie.stateManager!.currentState == ZombieState.Attack);
        Assert.InRange(Vector3.Distance(zombie.Transform.Position, Vector3.Zero), 0.5f, 1.5f);
        RunUntil(() => yard.Player.dameTake > 0, 2);
        Assert.Equal(zombie.damage, yard.Player.dameTake);
        Assert.True(yard.Shoot(zombie, ZombiePart.Head, zombie.curHeadHP));
        RunUntil(() => zombie.stateManager!.currentState == ZombieState.Dead, 1);
        RunUntil(() => zombie.isDespawned, 8);
        Assert.Empty(yard.Pool.zombiesSpawned);

        var next = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 6), 180);
        Assert.Same(zombie, next);
        RunUntil(() => next.stateManager!.currentState == ZombieState.Attack);
        Assert.Equal((next.zombieConfig.totalHP, ZombieLivingState.ZOMBIE_LIVING), (next.curTotalHP, next.livingState));
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void A_leg_shot_off_in_the_frame_of_a_pause_is_severed_after_it()
    {
        yard.EquipGun(GunInfos.GUNID.AK47);
        var zombie = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 8), 180);
        RunUntil(() => zombie.stateManager?.currentState == ZombieState.Move);
        Assert.True(yard.Shoot(zombie, ZombiePart.LeftLegBelow, zombie.curLLegHP));
        Game.gameCurState = GameState.GAME_STATE_IGM;
        GameLoop.Frame(FrameSeconds);
        Game.gameCurState = GameState.GAME_STATE_ACTION_PHRASE;
        RunUntil(() => zombie.misspart == ZombiePart.LeftLegBelow, 1);
    }

    [Fact]
    public void A_zombie_without_a_leg_crawls_until_its_head_is_shot()
    {
        yard.EquipGun(GunInfos.GUNID.AK47);
        var zombie = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 8), 180, speed: 1);
        var body = () => zombie.skinnedMesh[0].GetComponent<Figure>()!;
        RunUntil(() => zombie.stateManager?.currentState == ZombieState.Move);

        var config = zombie.zombieConfig;
        Shoot(ZombiePart.LeftLegUpper, config.lLegHP);
        Assert.Equal((0, config.totalHP - config.lLegHP, 1), (zombie.curLLegHP, zombie.curTotalHP, zombie.numOfDeadPart));
        Assert.Equal(ZombiePart.None, zombie.misspart);         // this is processed at the end of the frame
        GameLoop.Frame(FrameSeconds);
        Assert.Equal(ZombiePart.LeftLegUpper, zombie.misspart);
        Assert.Equal(["LeftLeg"], body().HiddenParts);
        Assert.False(FindCollider(ZombiePart.LeftLegBelow).isActive);
        RunUntil(() => zombie.stateManager is ZombieCrawlStateManager, 4);
        Assert.Equal(0.3f, zombie.moveSpeed, 3);
        float startZ = zombie.Transform.Position.Z;
        RunUntil(() => zombie.Transform.Position.Z < startZ - 0.5f, 5);
        Assert.Equal(ZombieState.Move, zombie.stateManager!.currentState);

        // At the player's feet, only the radar shows it.
        var camera = new SceneObject("Camera");
        camera.Transform.Position = new Vector3(0, 1.6f, 0);
        (yard.Player.mainCamera = camera.AddComponent<Camera>()).FieldOfView = 50;
        var marker = new SceneObject("Marker").AddComponent<RadaObjectController>();
        marker.image = marker.AddComponent<Widget>();
        marker.Init(new SceneObject("Radar").AddComponent<Rada>(), zombie.Transform);
        Assert.Equal(0, marker.image.Color.A);
        RunUntil(() => zombie.stateManager.currentState == ZombieState.Attack, 40);
        Assert.InRange(marker.image.Color.A, 0.7f, 1);
        Assert.InRange(MathF.Abs(Angles.Difference(0, marker.Transform.LocalEulerAngles.Z)), 0, 45);        // ahead
        // It remains there while the player dies and is revived.
        yard.Player.currentPlayerState = PlayerController.ePlayerState.Dead;
        GameLoop.Frame(FrameSeconds);
        yard.Player.currentPlayerState = PlayerController.ePlayerState.Nomal;
        GameLoop.Frame(FrameSeconds);
        Assert.NotNull(marker.zombie);

        int total = zombie.curTotalHP;
        Shoot(ZombiePart.Head, 20);
        Assert.Equal((config.headHP - 20, total - 30, false), (zombie.curHeadHP, zombie.curTotalHP, zombie.isDead()));
        Shoot(ZombiePart.Head, config.headHP - 20);
        Assert.Equal((0, 0, true, false), (zombie.curHeadHP, zombie.curTotalHP, zombie.isDead(), zombie.isDeadAlready));
        GameLoop.Frame(FrameSeconds);
        Assert.Equal(["LeftLeg", "Head"], body().HiddenParts);
        RunUntil(() => zombie.isDeadAlready, 2.5f * FrameSeconds);
        Assert.Equal((ZombieLivingState.ZOMBIE_DYING, 1), (zombie.livingState, ControlResult.zombieKilled));
        float secondsOnGround = RunUntil(() => zombie.isDespawned);
        Assert.Equal(zombie.timeDestroying + (zombie.timeDestroying == 4 ? 0 : 0.8f), secondsOnGround, 0.15f);
        AssertNoFaults(Log.Errors);

        void Shoot(ZombiePart part, int damage)
        {
            QSystem.random.QueueValues(0.5);                         // no critical hit
            Assert.True(yard.Shoot(zombie, part, damage));
        }

        FastCollider FindCollider(ZombiePart part) =>
            zombie.GetComponentsInChildren<ZombiePartDetectOnHit>().Find(detector => detector.part == part)!.fastCollider!;
    }

    [Theory]
    [InlineData(0, 2.5f)]
    [InlineData(1, 2.5f)]
    [InlineData(0, 3.35f)]
    public void A_zombie_jumps_off_a_ledge_and_walks_on(int action, float height)
    {
        var ledge = new SceneObject("Ledge") { Layer = (int)QLayer.Ground }.AddComponent<BoxCollider>();
        (ledge.Size, ledge.Center) = (new Vector3(8, height, 6), new Vector3(0, height / 2, 11));
        SceneObject.FindFirst<NavigationGrid>()!.Ground = [SceneObject.Find("Floor")!.GetComponent<Collider>()!, ledge];
        var edge = new SceneObject("Edge");
        edge.Transform.SetPose(new Vector3(0, height, 8.5f), Angles.ToRotation(new Vector3(0, 180, 0)));
        edge.AddComponent<ZombieWayPoint>().ActionType = action;
        var zombie = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(1, height, 12), 90);
        zombie.SetWayPoint(edge.Transform);
        RunUntil(() => zombie.stateManager?.currentState == ZombieState.StepUpFenceAndJump);
        Assert.Equal(height, zombie.Transform.Position.Y, 0.01f);
        RunUntil(() => zombie.GetCurWayPoint() == null, 6);
        Assert.Equal(0, zombie.Transform.Position.Y, 0.05f);
        RunUntil(() => zombie.stateManager!.currentState == ZombieState.Attack);
        AssertNoFaults(Log.Errors);
    }

    /// <summary>A slow projectile hits a zombie that has returned to the pool and is just being spawned again.</summary>
    [Theory]
    [InlineData(ZombieModel.Homeless, 1000)]
    [InlineData(ZombieModel.Dog, 13000)]
    [InlineData(ZombieModel.Scientist, 22000)]
    public void A_zombie_hit_while_spawning_is_either_unhurt_or_gone(ZombieModel kind, int id)
    {
        yard.EquipGun(GunInfos.GUNID.AK47);
        Action<ZombieBase>[] hits =
        [
            static zombie => zombie.BeHit(new HitInfo { Damage = 5000, Part = ZombiePart.Head, Direction = Vector3.UnitZ }),
            static zombie => zombie.BeHitSkill(explosion),
        ];
        foreach (var (number, hit) in hits.Index())
            for (int frames = 0; frames < 12; frames++)
            {
                var zombie = yard.Spawn<ZombieBase>(kind, id, new Vector3(0, 0, 8), 180);
                for (int frame = 0; frame < frames; frame++)
                    GameLoop.Frame(FrameSeconds);
                hit(zombie);
                for (float passed = 0; passed < 6 && !zombie.isDespawned; passed += 0.1f)
                    GameLoop.Frame(0.1f);
                Assert.True(zombie.isDespawned || (zombie.curTotalHP == zombie.totalHP && zombie.livingState == ZombieLivingState.ZOMBIE_LIVING),
                    $"hit {number} after {frames} frames: {zombie.livingState} with {zombie.curTotalHP}");
                zombie.Despawn();
            }
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Pellets_in_both_halves_of_a_limb_sever_it_once()
    {
        yard.EquipGun(GunInfos.GUNID.AK47);
        var zombie = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 8), 180);
        RunUntil(() => zombie.stateManager?.currentState == ZombieState.Move);
        yard.Shoot(zombie, ZombiePart.RightArmUpper, 45);
        yard.Shoot(zombie, ZombiePart.RightArmBelow, 1);
        GameLoop.Frame(FrameSeconds);
        Assert.Equal(ZombiePart.RightArmUpper, zombie.misspart);
        Assert.Single(World.Current.FindAll<DropPart>());
    }

    [Theory]
    [InlineData(ZombiePart.LeftArmUpper, true)]
    [InlineData(ZombiePart.RightArmBelow, false)]
    public void A_shield_falls_with_the_arm_that_holds_it(ZombiePart arm, bool keepsShield)
    {
        yard.EquipGun(GunInfos.GUNID.AK47);
        var zombie = yard.Spawn(ZombieModel.Homeless, 1003, new Vector3(0, 0, 8), 180);
        RunUntil(() => zombie.stateManager?.currentState == ZombieState.Move);
        yard.Shoot(zombie, arm, 45);
        GameLoop.Frame(FrameSeconds);
        Assert.Equal(keepsShield, zombie.zombieEquipment!.hasShield);
        Assert.Equal(keepsShield, zombie.stateManager is ZombieShieldStateManager);
        RunUntil(() => zombie.stateManager!.currentState == ZombieState.Attack);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Pellets_in_both_halves_of_the_trunk_burst_it_once()
    {
        yard.EquipGun(GunInfos.GUNID.AK47);
        yard.Gun.gunConfig!.gunEffect = (int)GunEffect.DropPart;
        var zombie = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 8), 180);
        RunUntil(() => zombie.stateManager?.currentState == ZombieState.Move);
        yard.Shoot(zombie, ZombiePart.BodyUpper, 45);
        yard.Shoot(zombie, ZombiePart.BodyBelow, zombie.curBodyHP);
        GameLoop.Frame(FrameSeconds);
        Assert.True(zombie.isDeadImmediate);
        Assert.Equal(ZombiePartModelData.SeverableParts.Count, World.Current.FindAll<DropPart>().Count);
    }

    [Fact]
    public void A_zombie_killed_by_an_ability_blocks_no_others()
    {
        var zombie = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 8), 180);
        RunUntil(() => zombie.stateManager?.currentState == ZombieState.Move);
        zombie.BeHitSkill(explosion);
        Assert.True(zombie.isDeadAlready);
        Assert.False(zombie.explorer!.SceneObject.ActiveInHierarchy);
    }

    [Fact]
    public void A_reused_health_bar_stays_with_its_new_zombie()
    {
        var (first, second) = (new SceneObject("One"), new SceneObject("Other"));
        var effects = EffectPoolManager.instance;
        effects.ShowHPBarZB(first, 0.5f, ShowHPType.Total);
        var bar = effects.GetHPBarFree(first)!;
        effects.DeSpawnEff(bar.Transform);
        effects.ShowHPBarZB(second, 0.5f, ShowHPType.Total);
        Assert.Same(bar, effects.GetHPBarFree(second));
        effects.ShowHPBarZB(first, 0.4f, ShowHPType.Total);
        Assert.Same(second, bar.GetComponent<HealthBar>()!.goStick);
    }

    [Fact]
    public void A_despawned_zombie_leaves_no_health_bar_for_its_next_spawn()
    {
        var body = new SceneObject("Body");
        EffectPoolManager.instance.ShowHPBarZB(body, 0.5f, ShowHPType.Total);
        Assert.Single(World.Current.FindAll<HealthBar>());
        body.SetActive(false);
        GameLoop.Frame(FrameSeconds);
        Assert.Empty(World.Current.FindAll<HealthBar>());
    }

    /// <summary>A rage starts just after a zombie has despawned.</summary>
    [Fact]
    public void Despawned_zombies_are_not_slowed_down()
    {
        yard.EquipGun(GunInfos.GUNID.AK47);
        var zombie = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 8), 180);
        RunUntil(() => zombie.stateManager?.currentState == ZombieState.Move);
        yard.Shoot(zombie, ZombiePart.Head, 500);
        RunUntil(() => zombie.isDestroying);
        zombie.Despawn();
        Assert.False(zombie.isDestroying);
    }

    [Fact]
    public void Five_hundred_spawns_leak_nothing()
    {
        (ZombieModel Kind, int Id)[] kinds =
            [(ZombieModel.Homeless, 1000), (ZombieModel.Machinist, 14001), (ZombieModel.Policeman, 17002), (ZombieModel.Policeman, 17003)];
        ZombiePart[] parts = [ZombiePart.Head, ZombiePart.BodyUpper, ZombiePart.LeftLegBelow, ZombiePart.RightArmUpper];
        yard.EquipGun(GunInfos.GUNID.AK47);
        var countsBefore = SpawnAndKill(100);
        Assert.Equal(countsBefore, SpawnAndKill(400));
        AssertNoFaults(Log.Errors);

        (int Components, int Handlers, int Routines) SpawnAndKill(int lives)
        {
            for (int life = 0; life < lives; life += kinds.Length)
            {
                var zombies = kinds.Select((kind, i) => yard.Spawn(kind.Kind, kind.Id, new Vector3(i * 2 - 3, 0, 8), 180)).ToList();
                RunFrames(4);
                foreach (var (i, zombie) in zombies.Index())
                    yard.Shoot(zombie, parts[(life / 4 + i) % parts.Length], 40);
                RunFrames(3);
                foreach (var zombie in zombies)
                    yard.Shoot(zombie, ZombiePart.Head, 500);
                for (int frame = 0; yard.Pool.zombiesSpawned.Count > 0; frame++)
                {
                    Assert.True(frame < 100, "a zombie has not despawned");
                    RunFrames(1);
                }
            }
            RunFrames(100);                                        // severed parts despawn a little later
            var components = World.Current.FindAll<Component>(includeInactive: true);
            components.RemoveAll(component => component.GetComponentInParent<SoundManager>() != null);      // it keeps one player per sound
            return (components.Count, components.Sum(CountHandlers), World.Current.Routines.Count);
        }

        static void RunFrames(int count)
        {
            for (int i = 0; i < count; i++)
                GameLoop.Frame(0.1f);
        }
    }

    /// <summary>Returns the number of event handlers of a component.</summary>
    static int CountHandlers(Component component)
    {
        int count = 0;
        for (var type = component.GetType(); type != typeof(Component); type = type!.BaseType)
            foreach (var field in type!.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly))
                if (typeof(Delegate).IsAssignableFrom(field.FieldType))
                    count += ((Delegate?)field.GetValue(component))?.GetInvocationList().Length ?? 0;
        return count;
    }
}
