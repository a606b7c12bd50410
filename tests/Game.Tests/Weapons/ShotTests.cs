using System.Numerics;
using Morvane.Engine;
using Morvane.Range;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Weapons;

/// <summary>Tests where shots go and what they hit, compared with the stats in the tables.</summary>
public class ShotTests : ShootingTest
{
    /// <summary>Maximum range of shots in metres.</summary>
    const float MaxRange = 45;

    [Theory]
    [InlineData(GunInfos.GUNID.AK47)]
    [InlineData(GunInfos.GUNID.Minigun)]
    public void Shots_are_spread_evenly_within_the_crosshair(GunInfos.GUNID id)
    {
        SetUp(id);
        var (deviations, sideways) = (new List<double>(), new List<double>());
        for (int i = 0; i < 2_000; i++)
        {
            Shoot(spread: 1, secondsAfter: 0.12f);
            var offset = Gun.lastTargetPoint - range.Player.mainCamera!.Transform.Position;
            deviations.Add(Math.Sqrt(offset.X * offset.X + offset.Y * offset.Y) / offset.Z * 100);
            sideways.Add(offset.X / offset.Z);
        }
        Assert.InRange(deviations.Max(), Stats.radius * 0.98, Stats.radius * 1.001);
        AssertMean(Stats.radius / 2, deviations);
        AssertMean(0, sideways);
    }

    [Theory]
    [InlineData(GunInfos.GUNID.M3S90, 10)]
    [InlineData(GunInfos.GUNID.M3S90, 30)]
    [InlineData(GunInfos.GUNID.XM1014, 20)]
    [InlineData(GunInfos.GUNID.McMilanCS5, 20)]
    public void Every_pellet_lands_within_the_cone(GunInfos.GUNID id, float distance)
    {
        SetUp(id);
        AddWall(distance);
        var deviations = new List<double>();
        for (int i = 0; i < 500; i++)
        {
            Shoot(secondsAfter: FrameSeconds);
            Assert.Equal(Stats.bulletCount, range.Screen.listPointTrail.Count);
            foreach (var point in range.Screen.listPointTrail)
                deviations.Add(Math.Abs(point.Y - 1.35) / (distance - 1.5));     // from one metre in front of the camera to the surface of the wall
            RunFor(0.2f);
        }
        double maxDeviation = Math.Tan(Stats.angle * Math.PI / 180);
        Assert.InRange(deviations.Max(), maxDeviation * 0.8, maxDeviation * 1.1);
        AssertMean(maxDeviation / Math.PI, deviations);                          // mean of a uniform radius times mean sine of a uniform angle
    }

    [Theory]
    [InlineData(0)]
    [InlineData(45)]
    [InlineData(-45)]
    public void Pellets_spread_equally_in_width_and_height_in_every_direction(float yaw)
    {
        var rotation = Angles.ToRotation(new Vector3(0, yaw, 0));
        var target = Vector3.Transform(Vector3.UnitZ * MaxRange, rotation);
        List<double> widths = [], heights = [];
        for (int i = 0; i < 10_000; i++)
        {
            var offset = Vector3.Transform(MainUIEvent.RandomPoint(default, target, 5) - target, Quaternion.Inverse(rotation));
            widths.Add(Math.Abs(offset.X));
            heights.Add(Math.Abs(offset.Y));
        }
        Assert.InRange(widths.Average() / heights.Average(), 0.9, 1.1);
    }

    [Theory]
    [InlineData(GunInfos.GUNID.M1911)]
    [InlineData(GunInfos.GUNID.Magnum)]
    [InlineData(GunInfos.GUNID.McMilanCS5)]
    [InlineData(GunInfos.GUNID.Sniper_AWM)]
    [InlineData(GunInfos.GUNID.Crossbow_001)]
    public void A_shot_penetrates_the_right_number_of_zombies_with_full_damage(GunInfos.GUNID id)
    {
        SetUp(id);
        Gun.fatalPercent = -1;
        Dummy[] row = [.. Enumerable.Range(0, 6).Select(i => AddDummy(3 + i))];
        Shoot(secondsAfter: 1);
        Assert.Equal(Stats.penetrateLimit, row.Count(dummy => dummy.hits > 0));
        Assert.All(row, dummy => Assert.Equal(dummy.hits * Stats.damage, dummy.damageTaken));
    }

    [Theory]
    [InlineData(GunInfos.GUNID.Magnum)]
    [InlineData(GunInfos.GUNID.Crossbow_001)]
    public void A_shot_also_penetrates_heads(GunInfos.GUNID id)
    {
        SetUp(id);
        Dummy[] row = [.. Enumerable.Range(0, 3).Select(i => AddDummy(3 + i))];
        var view = range.Player.Transform;
        view.Position = row[0].headCollider!.colliderNodes[0].GetWorldCenter() with { Z = 0 };
        Shoot(secondsAfter: 1);
        Assert.Equal(Stats.penetrateLimit, row.Count(dummy => dummy.hits > 0));
    }

    [Fact]
    public void During_a_rage_shots_penetrate_more_zombies()
    {
        SetUp(GunInfos.GUNID.M1911);
        Dummy[] row = [.. Enumerable.Range(0, 6).Select(i => AddDummy(3 + i))];
        range.Player.PlayerPow();
        Shoot(secondsAfter: 1);
        Assert.InRange(row.Count(static dummy => dummy.hits > 0), Stats.penetrateLimit + 1, row.Length);
    }

    /// <summary>In a crowd, some zombies are pushed against the player. A battle could not be won if shots missed them.</summary>
    [Fact]
    public void A_shot_hits_a_zombie_that_is_pressed_against_the_player()
    {
        SetUp(GunInfos.GUNID.AK47);
        var dummy = AddDummy(0.9f);
        Shoot();
        Assert.NotEqual(0, dummy.hits);
    }

    /// <summary>
    /// In its first frame the arrow already reaches the wall behind the zombie. In the second case it starts inside
    /// the collider, as with a bat that is close to the player.
    /// </summary>
    [Theory]
    [InlineData(2, 0.6f)]
    [InlineData(2.2f, 4)]
    public void An_arrow_hits_a_zombie_close_by(float distance, float depth)
    {
        SetUp(GunInfos.GUNID.Crossbow_001);
        AddWall(distance + 1);
        var dummy = AddDummy(distance);
        dummy.GetComponent<BoxCollider>()!.Size = new Vector3(0.6f, 1.8f, depth);
        Shoot();
        Assert.NotEqual(0, dummy.hits);
    }

    /// <summary>During a rage the view aims like this, while the player stands still among the zombies.</summary>
    [Theory]
    [InlineData(0.9f)]
    [InlineData(10)]
    public void A_crossbow_aims_exactly_at_a_head_at_any_distance(float distance)
    {
        SetUp(GunInfos.GUNID.Crossbow_001);
        var view = range.Player.Transform;
        var head = view.Position + new Vector3(0.1f, 0.2f, distance);
        for (int frame = 0; frame < 20; frame++)
        {
            view.Forward = head - range.Player.AimOrigin;
            GameLoop.Frame(FrameSeconds);
        }
        var offset = head - Gun.directionLineForCrossbow!.Transform.Position;
        Assert.InRange((offset - Vector3.Dot(offset, view.Forward) * view.Forward).Length(), 0, 0.02f);
    }

    [Fact]
    public void A_shock_wave_hits_every_zombie_at_low_frame_rates()
    {
        SetUp(GunInfos.GUNID.SoundBreaker);
        Dummy[] row = [AddDummy(5), AddDummy(8), AddDummy(11), AddDummy(14)];
        range.Shoot();
        RunFor(1.2f, frameSeconds: 0.1f);
        Assert.All(row, static dummy => Assert.NotEqual(dummy.totalHP, dummy.curTotalHP));
    }

    /// <summary>A bullet does the same damage at any distance, up to the maximum range of shots.</summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(20, true)]
    [InlineData(MaxRange, true)]
    [InlineData(MaxRange + 3, false)]
    public void Bullet_damage_is_constant_up_to_the_maximum_range(float distance, bool isHit)
    {
        SetUp(GunInfos.GUNID.AK47);
        Gun.fatalPercent = -1;
        var dummy = AddDummy(distance);
        Shoot();
        Assert.Equal((isHit ? Stats.damage : 0, isHit), (dummy.damageTaken, Gameplay.instance.IsFullAccuracy));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(20, false)]
    public void A_launched_grenade_hits_zombies_within_its_explosion(float x, bool isHit)
    {
        SetUp(GunInfos.GUNID.MGL);
        AddWall(10);
        AddDummy(8, x);
        Shoot();
        Assert.Equal(isHit, Gameplay.instance.IsFullAccuracy);
    }

    /// <summary>The player sees the shot in the same frame as the press.</summary>
    [Theory]
    [MemberData(nameof(Guns))]
    public void The_muzzle_flashes_in_the_frame_of_the_press(GunInfos.GUNID id)
    {
        SetUp(id);
        int bulletsBefore = Gun.curBullet;
        range.Screen.OnFireBtnPressEvent(true);
        GameLoop.Frame(FrameSeconds);
        if (id == GunInfos.GUNID.Minigun)
        {
            Assert.Equal(TwoHandStatus.ShootStart, Gun.handStatus);     // its barrels have to spin up first
            return;
        }
        Assert.Equal(bulletsBefore - 1, Gun.curBullet);
        if (id != GunInfos.GUNID.Crossbow_001)
            Assert.True(Gun.GetComponentsInChildren<Effect>()
                    .Exists(effect => effect.Path.StartsWith("Effects/Muzzle", StringComparison.Ordinal) && effect.IsAlive)
                || id == GunInfos.GUNID.FlameThrower && GunController.flameCounter > 0);
    }

    [Fact]
    public void A_shot_grazes_a_zombie_only_if_none_is_exactly_in_its_line()
    {
        SetUp(GunInfos.GUNID.AK47);
        var (near, camera) = (AddDummy(5), range.Player.mainCamera!.Transform.Position);
        var head = near.headCollider!.colliderNodes[0];
        var far = AddDummy(8);
        var aim = far.bodyPart!.fastCollider!.colliderNodes[0].GetWorldCenter();
        var beside = camera + (aim - camera) * 0.6f + Vector3.UnitX * (head.GetWorldRadius() + Stats.radius_Cast / 2);
        near.Transform.Position += beside - head.GetWorldCenter();
        Assert.Equal(far, Hit());
        far.Transform.Position += Vector3.UnitX * 5;
        GameLoop.Frame(FrameSeconds);
        Assert.Equal(near, Hit());

        ZombieBase? Hit()
        {
            List<BulletHit>? hits = null;
            QUtil.GetZombieColForGun(camera, camera + (aim - camera) * 2, Stats.radius_Cast, out var colliders);
            QUtil.GetZombiePartColForGun(camera, camera + (aim - camera) * 2, colliders, Stats.radius_Cast, 1, false, ref hits);
            return hits.FirstOrDefault().hitObject?.GetComponent<ZombiePartDetectOnHit>()?.zombieRoot?.GetComponent<ZombieBase>();
        }
    }

    /// <summary>The butcher is surrounded by a trigger volume in which he runs over other zombies.</summary>
    [Fact]
    public void An_arrow_passes_the_trigger_volume_of_the_butcher_and_hits_him()
    {
        SetUp(GunInfos.GUNID.Crossbow_001);
        var dummy = AddDummy(6);
        var trigger = new SceneObject("Trigger", dummy.Transform).AddComponent<BoxCollider>();
        (trigger.Center, trigger.Size, trigger.IsTrigger) = (new Vector3(0, 1.2f, 0.6f), new Vector3(2, 2.4f, 1.8f), true);
        trigger.SceneObject.AddComponent<ButcherColliderTrigger>();
        Shoot(secondsAfter: 0.5f);
        Assert.Equal(1, dummy.hits);
    }

    [Fact]
    public void Flames_reach_zombies_behind_ragdolls()
    {
        SetUp(GunInfos.GUNID.FlameThrower);
        var dummy = AddDummy(6);
        range.Player.Transform.Forward = dummy.bodyPart!.fastCollider!.colliderNodes[0].GetWorldCenter() - range.Player.AimOrigin;
        for (int bone = 0; bone < 3; bone++)
        {
            var limb = new SceneObject("Limb") { Layer = (int)QLayer.Bip };
            limb.Transform.Position = new Vector3(0, 1.2f, 3 + bone * 0.5f);
            limb.AddComponent<BoxCollider>().Size = Vector3.One;
        }
        Shoot(secondsAfter: 1);
        Assert.True(dummy.curTotalHP < dummy.totalHP);
    }

    [Theory]
    [InlineData(4), InlineData(8), InlineData(14)]
    public void A_grenade_thrown_at_a_head_does_not_fly_over_it(float distance)
    {
        ZombieYard.AddFloor();
        SetUp(GunInfos.GUNID.MP5);
        var dummy = AddDummy(distance);
        var player = range.Player;
        player.Transform.Position = new Vector3(0, 1.7f, 0);
        player.Transform.Forward = dummy.headCollider!.Transform.Position - player.Transform.Position;
        player.grenadesCount = 1;
        player.OnThrowingGrenades();
        RunFor(1.2f);
        Assert.True(dummy.curTotalHP < dummy.totalHP);
    }
}
