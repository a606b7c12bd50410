using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Zombies;

public class BeastTests : ZombieTest
{
    public BeastTests() => yard.EquipGun(GunInfos.GUNID.AK47);

    [Theory]
    [InlineData(4, false)]
    [InlineData(2.5f, true)]
    public void A_boomer_explodes_where_it_falls_and_hurts_a_player_nearby(float distance, bool isPlayerHurt)
    {
        var boomer = yard.Spawn<ZombieBoomer>(ZombieModel.Boomer, 18000, new Vector3(0, 0, distance), 180, speed: 0.1f);
        RunUntil(() => boomer.livingState == ZombieLivingState.ZOMBIE_LIVING, 1);
        boomer.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        Assert.Equal(0, yard.Player.dameTake);
        RunUntil(() => boomer.isDespawned, 12);
        Assert.Equal(isPlayerHurt ? boomer.damage : 0, yard.Player.dameTake);
        AssertNoFaults(Log.Errors);
    }

    /// <summary>Some have a body in one piece: a shot at a leg that is visible must not pass through it.</summary>
    [Theory]
    [InlineData(ZombieModel.Homeless, 1000)]
    [InlineData(ZombieModel.Venom, 16000)]
    [InlineData(ZombieModel.Dog, 13000)]
    [InlineData(ZombieModel.Toad, 20000)]
    [InlineData(ZombieModel.Scientist, 22000)]
    public void A_visible_limb_can_always_be_hit(ZombieModel kind, int id)
    {
        var zombie = yard.Spawn<ZombieBase>(kind, id, new Vector3(0, 0, 12), 180);
        RunUntil(() => zombie.livingState == ZombieLivingState.ZOMBIE_LIVING, 1);
        RunUntil(() => zombie.stateManager!.currentState != ZombieState.Appear);
        GameLoop.Frame(FrameSeconds);
        var body = zombie.skinnedMesh[0].GetComponent<Figure>()!;
        int trianglesBefore = CountTriangles();
        Assert.True(yard.Shoot(zombie, ZombiePart.LeftArmUpper, zombie.curLArmHP));
        GameLoop.Frame(FrameSeconds);
        Assert.Equal((0, false), (zombie.curLArmHP, zombie.isDead()));
        var arm = zombie.GetComponentsInChildren<ZombiePartDetectOnHit>().Find(static detector => detector.part == ZombiePart.LeftArmBelow)!;
        Assert.Equal(CountTriangles() == trianglesBefore, arm.fastCollider!.isActive);

        int CountTriangles()
        {
            int count = 0;
            foreach (var run in body.VisibleRanges)
                count += run.IndexCount;
            return count;
        }
    }

    /// <summary>One has no hands to open doors, the other only throws.</summary>
    [Theory]
    [InlineData(ZombieModel.Boomer, 18000)]
    [InlineData(ZombieModel.Scientist, 22000)]
    public void A_zombie_waiting_alone_gets_through_the_door(ZombieModel kind, int id)
    {
        var zombie = yard.Spawn<ZombieWalkingKind>(kind, id, new Vector3(0, 0, 20), 180, speed: 1);
        RunUntil(() => zombie.stateManager is { currentState: ZombieState.Move }, 4);
        var door = new SceneObject("Door").AddComponent<Door>();
        zombie.AttackObstacle(door);
        RunUntil(() => door.State == ObstacleBase.ObstacleState.Down, 10);
        Assert.Equal(0, yard.Player.dameTake);
        float before = zombie.Transform.Position.Z;
        RunUntil(() => zombie.Transform.Position.Z < before - 1, 6);
    }

    /// <summary>If only the legs were visible, it would look like a rendering error.</summary>
    [Theory]
    [InlineData(0.6f, true)]
    [InlineData(-0.6f, false)]
    public void The_silhouette_of_a_dog_is_visible_through_the_gun_that_hides_its_head(float x, bool hasSilhouette)
    {
        (yard.Player.mainCamera = yard.Player.SceneObject.AddComponent<Camera>()).FieldOfView = 55;
        var dog = yard.Spawn<ZombieDog>(ZombieModel.Dog, 13000, new Vector3(x, 0, 2.2f), 180, speed: 0);
        RunUntil(() => dog.livingState == ZombieLivingState.ZOMBIE_LIVING, 4);
        for (int frame = 0; frame < 8; frame++)
            GameLoop.Frame(0.001f);
        Assert.Equal(hasSilhouette, dog.GetComponentsInChildren<Figure>().Exists(static figure => figure.SilhouetteColour.A > 0));
    }

    [Fact]
    public void A_dead_bat_falls_out_of_the_air()
    {
        var routes = new SceneObject("Routes").AddComponent<FlyRouteManager>();
        var route = new SceneObject("Route", routes.Transform);
        route.AddComponent<Spline>().Points = [new(0, 4, 20), new(0, 3, 3)];
        route.AddComponent<QRoute>();
        routes.Init();
        var bat = yard.Spawn<ZombieDesmodus>(ZombieModel.Desmodus, 15000, default, speed: 5, prepare: bat => bat.SetRoute(0));
        RunUntil(() => bat.livingState == ZombieLivingState.ZOMBIE_LIVING && bat.Transform.Position.Z < 12, 10);
        Assert.True(yard.Shoot(bat, ZombiePart.Head, bat.curTotalHP));
        RunUntil(() => GetPelvisHeight(bat) < 0.6f, 4);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Bats_on_one_route_attack_from_separate_positions()
    {
        var routes = new SceneObject("Routes").AddComponent<FlyRouteManager>();
        var route = new SceneObject("Route", routes.Transform);
        route.AddComponent<Spline>().Points = [new(0, 4, 20), new(0, 2.2f, 3)];
        route.AddComponent<QRoute>();
        routes.Init();
        yard.Player.Transform.Position += Vector3.UnitX * 4;        // not the player position that the route was made for
        ZombieDesmodus Spawn() => yard.Spawn<ZombieDesmodus>(ZombieModel.Desmodus, 15000, default, speed: 5, prepare: bat => bat.SetRoute(0));
        ZombieDesmodus[] bats = [Spawn(), Spawn(), Spawn(), Spawn(), Spawn(), Spawn(), Spawn(), Spawn()];       // one more than there are positions
        RunUntil(() => Array.TrueForAll(bats, static bat => bat.stateManager is { currentState: ZombieState.Attack }), 15);
        var positions = Array.ConvertAll(bats, static bat => bat.Transform.Position);
        Assert.All(positions, position => Assert.InRange(Vector3.Distance(position, yard.Player.Transform.Position), 2.5f, 3));
        Assert.True(Vector3.Distance(positions[0], positions[1]) > 1.5f
            && Vector3.Distance(positions[1], positions[2]) > 1.5f
            && Vector3.Distance(positions[2], positions[0]) > 1.5f);
    }

    static float GetPelvisHeight(ZombieBase zombie) => zombie.GetComponent<Figure>()!.GetBone("Bone001")!.Position.Y;

    [Fact]
    public void A_toad_that_loses_a_limb_keeps_hopping()
    {
        var toad = yard.Spawn<ZombieToad>(ZombieModel.Toad, 20000, new Vector3(0, 0, 16), 180, speed: 1.8f);
        RunUntil(() => toad.isNavMoving && toad.stateManager!.currentState == ZombieState.Move, 4);
        toad.DropPart(ZombiePart.LeftArmUpper, Vector3.UnitZ);
        float startZ = toad.Transform.Position.Z;
        RunUntil(() => toad.Transform.Position.Z < startZ - 2, 5);
    }

    [Theory]
    [InlineData(ZombieModel.Toad, 20000, 1)]
    [InlineData(ZombieModel.Boomer, 18000, 0)]
    public void A_flame_thrower_damages_head_and_limbs_only_of_toads(ZombieModel kind, int id, int partDamage)
    {
        var zombie = yard.Spawn<ZombieBase>(kind, id, new Vector3(0, 0, 16), 180);
        RunUntil(() => zombie.livingState == ZombieLivingState.ZOMBIE_LIVING, 2);
        int head = zombie.curHeadHP, leg = zombie.curLLegHP, body = zombie.curBodyHP;
        var flame = new SceneObject("Flame").AddComponent<Flame>();
        zombie.BeHitSkill(new HitInfo { Damage = 1, Direction = Vector3.UnitZ, Ability = Skill_Type.FireEnvir, Skill = AnimSkill.Fire, Flame = flame });
        Assert.Equal((head - partDamage, leg - partDamage, body - 1), (zombie.curHeadHP, zombie.curLLegHP, zombie.curBodyHP));
    }

    [Fact]
    public void A_crawling_spitter_can_be_hit_along_its_whole_body()
    {
        var spitter = yard.Spawn<ZombieVenom>(ZombieModel.Venom, 16000, new Vector3(0, 0, 16), 180);
        RunUntil(() => spitter.stateManager is { currentState: ZombieState.Move }, 4);
        Assert.True(yard.Shoot(spitter, ZombiePart.LeftLegBelow, spitter.curLLegHP));
        RunUntil(() => spitter.stateManager is ZombieCrawlStateManager, 6);
        Assert.Equal(2.5f, spitter.GetComponent<BoxCollider>()!.Size.Z);
    }

    [Fact]
    public void A_dog_leaps_at_the_player_and_back()
    {
        var dog = yard.Spawn<ZombieDog>(ZombieModel.Dog, 13000, new Vector3(0, 0, 6), 180, speed: 2.5f);
        RunUntil(() => yard.Player.dameTake > 0, 8);
        Assert.InRange(dog.Transform.Position.Z, 1.4f, 1.8f);
        RunUntil(() => dog.stateManager!.currentState == ZombieState.Idle, 2);
        Assert.InRange(dog.Transform.Position.Z, 2.7f, 3);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    public void A_scientist_who_dies_drops_his_flask(float delay)
    {
        var scientist = yard.Spawn<ZombieScientist>(ZombieModel.Scientist, 22000, new Vector3(0, 0, 8), 180);
        RunUntil(() => scientist.GetComponentInChildren<OBThrowByZombie>() != null, 20);
        var flask = scientist.GetComponentInChildren<OBThrowByZombie>()!;
        GameLoop.Frame(delay);
        scientist.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        for (float time = 0; time < 3; time += FrameSeconds)
            GameLoop.Frame(FrameSeconds);
        Assert.True(!flask.SceneObject.ActiveInHierarchy || flask.obThrow!.Transform.Position.Y < 0.2f, $"{flask.obThrow!.Transform.Position}");
    }

    [Fact]
    public void A_respawned_scientist_holds_no_flask()
    {
        ZombieScientist Spawn() => yard.Spawn<ZombieScientist>(ZombieModel.Scientist, 22000, new Vector3(0, 0, 8), 180);
        var scientist = Spawn();
        bool HoldsFlask() => scientist.GetComponentInChildren<OBThrowByZombie>() != null;
        RunUntil(HoldsFlask, 20);
        scientist.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        RunUntil(() => scientist.isDespawned, 15);
        Assert.Same(scientist, Spawn());
        RunUntil(() => scientist.livingState == ZombieLivingState.ZOMBIE_LIVING, 2);
        Assert.False(HoldsFlask());
    }

    /// <summary>If anything keeps a body from falling, the battle must still continue.</summary>
    [Fact]
    public void A_death_without_an_animation_still_ends()
    {
        var dog = yard.Spawn<ZombieDog>(ZombieModel.Dog, 13000, new Vector3(0, 0, 20), 180, speed: 0.1f);
        RunUntil(() => dog.livingState == ZombieLivingState.ZOMBIE_LIVING, 2);
        dog.stateManager!.SetLock(AnimLock.BeingDead);
        dog.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        RunUntil(() => dog.isDespawned, 30);
    }
}
