using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Zombies;

/// <summary>Tests what shots hit, the damage that they do, and its effects on a zombie.</summary>
public class ZombieRuleTests : ZombieTest
{
    ZombieWalk SpawnWalker(int id = 1000)
    {
        var zombie = yard.Spawn((ZombieModel)(id / 1000), id, new Vector3(0, 0, 8), 180);
        RunFor(1);
        Assert.Equal(ZombieState.Move, zombie.stateManager!.currentState);
        return zombie;
    }

    static void Hit(ZombieBase zombie, ZombiePart part, int damage) =>
        zombie.BeHit(new HitInfo { Damage = damage, Part = part, Direction = Vector3.UnitZ });

    [Theory]
    [InlineData(1, ModelStatus.Head)]
    [InlineData(8, ModelStatus.LeftHand)]
    [InlineData(16, ModelStatus.LeftHand)]
    [InlineData(72, ModelStatus.Hands)]
    [InlineData(1280, ModelStatus.Legs)]
    [InlineData(1184, ModelStatus.Legs_RightHand)]
    [InlineData(553, null)]                         // four limbs
    [InlineData(24, null)]                          // both halves of one limb
    [InlineData(3, null)]                           // without the trunk nothing is left to show
    public void Lost_parts_determine_the_visible_body(int lostParts, ModelStatus? body)
    {
        var zombie = SpawnWalker();
        string[] before = ["as it was"];
        var figure = zombie.skinnedMesh[0].GetComponent<Figure>()!;
        figure.HiddenParts = before;
        ZombiePartDetectOnHit.CalReloadModel((ZombiePart)lostParts, zombie.SceneObject);
        Assert.Equal(body is { } status ? ZombieMeshPartConfig.GetHiddenParts(status) : before, figure.HiddenParts);
    }

    [Fact]
    public void A_capsule_is_hit_within_its_radius_and_a_wall_only_by_thin_shots()
    {
        var bone = new SceneObject("Bone");
        bone.Transform.Position = new Vector3(0, 0, 3);
        var collider = bone.AddComponent<FastCollider>();
        var node = new FastColliderNode();
        node.Init("Node", bone.Transform);
        (node.firstPt, node.lastPt, node.radius) = (Vector3.UnitX, -Vector3.UnitX, 0.1f);
        collider.colliderNodes.Add(node);
        bool IsHit(float height, float radius) =>
            collider.IsCylindricalIntersect(new(0, height, 0), new(0, height, 10), radius, out _, out _);

        Assert.True(collider.IsLineSegmentIntersect(new(0, 0.09f, 0), new(0, 0.09f, 10), out _));
        Assert.False(collider.IsLineSegmentIntersect(new(0, 0.1f, 0), new(0, 0.1f, 10), out _));
        Assert.True(IsHit(0.29f, 0.2f));
        Assert.False(IsHit(0.31f, 0.2f));
        collider.isWall = true;
        Assert.False(IsHit(0.29f, 0.2f));
        collider.isWall = false;
        Assert.True(collider.IsCylindricalIntersect(Vector3.Zero, new(0, 0, 10), 0.2f, out var onShot, out _));
        Assert.Equal(2.8f, onShot.Z, 0.001f);       // offset by the radius of the capsule
        collider.isActive = false;
        Assert.False(IsHit(0, 1));
    }

    [Theory]
    [InlineData(false, 10, 1)]                      // a normal shot stops at the shield
    [InlineData(true, 10, 3)]                       // shield, head, and the head again as a part of the body
    [InlineData(true, 2, 2)]
    public void A_shot_penetrates_up_to_its_limit(bool penetrates, int limit, int impacts)
    {
        var zombie = SpawnWalker(17003);
        var head = zombie.headCollider!.colliderNodes[0].GetWorldCenter();
        var shield = zombie.zombieEquipment!.ShieldEquip!.GetComponentsInChildren<FastCollider>()[0].colliderNodes[0];
        shield.transform.Position = head - Vector3.UnitZ;
        (shield.firstPt, shield.lastPt, shield.radius) = (Vector3.Zero, Vector3.Zero, 0.3f);
        List<BulletHit> hits = [];
        int penetrated = 0;
        Assert.True(zombie.IsBulletHit(head - Vector3.UnitZ * 5, head + Vector3.UnitZ, 0, ref hits, limit, penetrates, ref penetrated));
        Assert.Equal((impacts, impacts), (penetrated, hits.Count));
        Assert.True(zombie.isHeadshot);             // the line crosses the head, although something stopped the shot before it
    }

    /// <summary>A zombie that carries a door shows little beside it, and a dog's trunk is close to its head.</summary>
    [Theory]
    [InlineData(ZombieModel.Homeless, 1003)]
    [InlineData(ZombieModel.Dog, 13000)]
    public void A_shot_hits_the_visible_part_in_its_line_and_not_one_beside_it(ZombieModel kind, int id)
    {
        const float Thickness = 0.08f, Grid = 0.05f;
        var zombie = yard.Spawn<ZombieWalkingKind>(kind, id, new Vector3(0, 0, 8), 180);
        RunFor(1);
        int shots = 0, missed = 0;
        var camera = new Vector3(0, 1.6f, 0);
        for (float x = -0.6f; x < 0.6f; x += Grid)
            for (float y = 0; y < 2; y += Grid)
            {
                var end = camera + (zombie.Transform.Position + new Vector3(x, y, 0) - camera) * 2;
                if (FindNearestPart(zombie, camera, end) is not { } target)
                    continue;
                List<BulletHit>? hits = null;
                QUtil.GetZombieColForGun(camera, end, Thickness, out var colliders);
                QUtil.GetZombiePartColForGun(camera, end, colliders, Thickness, 1, false, ref hits);
                shots++;
                if (hits is not [var hit] || !target.IsOnSameLimb(hit.hitObject.GetComponent<ZombiePartDetectOnHit>()!.part))
                    missed++;
            }
        Assert.True(shots > 50 && missed * 50 < shots, $"{missed} of {shots} shots hit something else");
    }

    static ZombiePartDetectOnHit? FindNearestPart(ZombieBase zombie, Vector3 from, Vector3 to)
    {
        ZombiePartDetectOnHit? nearest = null;
        float minDistance = float.MaxValue;
        foreach (var collider in zombie.GetComponentsInChildren<FastCollider>())
            if (collider.IsLineSegmentIntersect(from, to, out var point) && Vector3.Distance(from, point) is var distance && distance < minDistance)
                (nearest, minDistance) = (collider.GetComponent<ZombiePartDetectOnHit>(), distance);
        return nearest;
    }

    [Fact]
    public void Crossbow_bolts_sever_no_limbs_and_entering_zombies_lose_none()
    {
        yard.EquipGun(GunInfos.GUNID.Crossbow_001);
        var zombie = SpawnWalker();
        Hit(zombie, ZombiePart.LeftArmUpper, 60);
        Assert.Equal((1, 0, zombie.totalHP - 60), (zombie.curLArmHP, zombie.numOfDeadPart, zombie.curTotalHP));

        yard.EquipGun(GunInfos.GUNID.AK47);
        var entering = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(2, 0, 8), 180, AppearanceType.ClimbUp);
        RunFor(1);
        Hit(entering, ZombiePart.LeftArmUpper, 60);
        Assert.Equal((1, 0), (entering.curLArmHP, entering.numOfDeadPart));
    }

    [Fact]
    public void A_hat_absorbs_the_hits_until_it_breaks()
    {
        var zombie = SpawnWalker(17002);
        var hat = zombie.zombieEquipment!.HatEquip!;
        int damage = zombie.damage;
        Hit(zombie, ZombiePart.Hat, hat.totalHp - 1);
        Assert.Equal((1, true, zombie.totalHP), (hat.curHP, zombie.zombieEquipment.hasHat, zombie.curTotalHP));
        Hit(zombie, ZombiePart.Hat, 1);
        Assert.Equal((false, damage - hat.damage), (zombie.zombieEquipment.hasHat, zombie.damage));
        RunFor(1.8f);
        Assert.True(hat != null);
        RunFor(0.4f);
        Assert.True(hat == null);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(-20)]
    public void Equipment_shot_off_flies_away_from_the_player_but_not_far(float z)
    {
        var equipment = yard.Spawn(ZombieModel.Policeman, 17004, new Vector3(0, 0, z)).zombieEquipment!;
        RunFor(0.5f);
        foreach (var item in (Equipment[])[equipment.HatEquip!, equipment.ShieldEquip!])
        {
            float distanceBefore = MathF.Abs(item.Transform.Position.Z);
            item.Destroy();
            RunFor(0.5f);
            Assert.InRange(MathF.Abs(item.Transform.Position.Z) - distanceBefore, 1, 3);
        }
    }

    [Fact]
    public void A_zombie_without_its_shield_walks_normally()
    {
        var zombie = SpawnWalker(17003);
        Assert.IsType<ZombieShieldStateManager>(zombie.stateManager);
        Hit(zombie, ZombiePart.Shield, 100_000);
        Assert.IsType<ZombieWalkStateManager>(zombie.stateManager);
        RunFor(1);
        Assert.Equal((ZombieState.Move, zombie.totalHP), (zombie.stateManager.currentState, zombie.curTotalHP));
    }

    [Fact]
    public void Flames_go_on_burning_until_they_kill()
    {
        var zombie = SpawnWalker();
        var flame = new SceneObject("Flame").AddComponent<Flame>();
        zombie.BeHit(new HitInfo { Damage = 10, Part = ZombiePart.BodyUpper, Direction = Vector3.UnitZ, ByFlameThrower = true, Flame = flame });
        Assert.Equal((4, 5f), (zombie.onFireDamage, zombie.onFireTime));
        zombie.curTotalHP = 5;
        RunFor(0.3f);
        Assert.Equal((1, false), (zombie.curTotalHP, zombie.isDeadAlready));
        RunFor(0.3f);
        Assert.True(zombie.isDeadAlready);
        Assert.StartsWith("Dead.OnFire", zombie.stateManager!.currentAnimationInfo!.stateName);
    }

    [Fact]
    public void Each_round_assigns_every_ledge_once()
    {
        var entrance = new SceneObject("Entrance").AddComponent<ZombiePlacement>();
        Assert.Null(entrance.GetTargetShouldBeGo());
        entrance.Target = [.. Enumerable.Range(0, 3).Select(i => new SceneObject($"Ledge {i}").Transform)];
        for (int round = 0; round < 5; round++)
            Assert.Equal(3, Enumerable.Range(0, 3).Select(_ => entrance.GetTargetShouldBeGo()).Distinct().Count());
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("<int><ActionPart><==><3>", true)]
    [InlineData("<int><ActionPart><!=><3>", false)]
    [InlineData("<int><ActionPart><==><3>,<float><Speed><==><2>", false)]
    [InlineData("<bool><Unwritten><==><TRUE>", true)]
    [InlineData("<Int><ActionPart><==><9>", true)]          // an unknown type is ignored
    [InlineData("<ExitTime><1><2>", true)]                  // so is this one
    [InlineData("<int><ActionPart><3>", null)]
    public void Transitions_depend_on_variables(string condition, bool? isMet)
    {
        var vars = new AnimationVars(new AnimationManager((int)AnimGlobalState.Walk, new SceneObject("Somebody")));
        vars.SetInteger("ActionPart", 3);
        vars.SetFloat("Speed", 1);
        vars.SetBool("Unwritten", true);
        AnimationConditions CreateConditions() => new(null, new AnimationTransitionData { condition = condition });
        if (isMet is { } expected)
            Assert.Equal(expected, CreateConditions().isEligible(vars));
        else
            Assert.Throws<FormatException>(CreateConditions);
    }
}
