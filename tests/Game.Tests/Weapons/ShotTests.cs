using System.Numerics;
using Morvane.Engine;
using Morvane.Range;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Weapons;

/// <summary>What shots do, against what the tables say of their guns.</summary>
public class ShotTests : GameRun
{
    const float Step = 0.02f, Reach = 45;

    /// <summary>Four standard errors: a rare chance among so many draws.</summary>
    const float Sure = 4;

    FiringRange range = null!;

    GunController Gun => range.Gun;

    UpgradeWeaponRecord Row => Gun.gunConfig!;

    public static TheoryData<GunInfos.GUNID> Guns => [.. Enum.GetValues<GunInfos.GUNID>()];

    void Open(GunInfos.GUNID gun)
    {
        range = new FiringRange(new Vector3(0, 1.35f, 0), 0, (int)gun);
        for (int i = 0; i < 100; i++)
            GameLoop.Frame(Step);
        Assert.Equal(TwoHandStatus.Idle, Gun.handStatus);
    }

    /// <summary>The trigger is pulled and let go, with the aim as wide as the gun opens it.</summary>
    void Shoot(float openAim = 0, float after = 0.2f)
    {
        range.Shoot();
        Gun.accuracyTweener?.Kill();
        Gun.curRadius = Gun.maxRadius * openAim;
        Gun.needUpdateAccuracy = false;
        for (float passed = 0; passed < after; passed += Step)
            GameLoop.Frame(Step);
    }

    Dummy Add(float distance, float aside = 0)
    {
        var dummy = range.Add(new Vector3(aside, 0, distance));
        for (int i = 0; i < 10; i++)
            GameLoop.Frame(Step);
        return dummy;
    }

    static void AddWall(float distance)
    {
        var wall = new SceneObject("Wall") { Layer = (int)QLayer.Ground };
        wall.Transform.Position = new Vector3(0, 0, distance);
        wall.AddComponent<BoxCollider>().Size = new Vector3(100, 100, 1);
        wall.AddComponent<ControlEffectObject>();
    }

    static void IsNear(double expected, IReadOnlyCollection<double> drawn)
    {
        double mean = drawn.Average(), spread = Math.Sqrt(drawn.Sum(value => (value - mean) * (value - mean)) / drawn.Count);
        Assert.InRange(mean, expected - Sure * spread / Math.Sqrt(drawn.Count), expected + Sure * spread / Math.Sqrt(drawn.Count));
    }

    [Theory]
    [MemberData(nameof(Guns))]
    public void One_hit_in_so_many_is_critical_and_twice_as_strong(GunInfos.GUNID id)
    {
        const int Hits = 10_000;
        Open(id);
        var critical = new List<double>();
        for (int i = 0; i < Hits; i++)
        {
            int damage = Gun.GetDamage(out bool isCrit);
            critical.Add(isCrit ? 1 : 0);
            Assert.Equal(isCrit ? 2 * Row.damage : Row.damage, damage);
        }
        IsNear((Row.fatalPercent + 1) / 100.0, critical);       // the roll of 0 is everybody's
    }

    [Theory]
    [InlineData(GunInfos.GUNID.AK47)]
    [InlineData(GunInfos.GUNID.Minigun)]
    public void Shots_scatter_evenly_within_the_open_aim(GunInfos.GUNID id)
    {
        Open(id);
        var (off, sideways) = (new List<double>(), new List<double>());
        for (int i = 0; i < 2_000; i++)
        {
            Shoot(openAim: 1, after: 0.12f);
            var way = Gun.lastTargetPoint - range.Player.mainCamera!.Transform.Position;
            off.Add(Math.Sqrt(way.X * way.X + way.Y * way.Y) / way.Z * 100);
            sideways.Add(way.X / way.Z);
        }
        Assert.InRange(off.Max(), Row.radius * 0.98, Row.radius * 1.001);
        IsNear(Row.radius / 2, off);
        IsNear(0, sideways);
    }

    [Theory]
    [InlineData(GunInfos.GUNID.M3S90, 10)]
    [InlineData(GunInfos.GUNID.M3S90, 30)]
    [InlineData(GunInfos.GUNID.XM1014, 20)]
    [InlineData(GunInfos.GUNID.McMilanCS5, 20)]
    public void Every_pellet_lands_within_the_cone(GunInfos.GUNID id, float distance)
    {
        Open(id);
        AddWall(distance);
        var off = new List<double>();
        for (int i = 0; i < 500; i++)
        {
            Shoot(after: Step);
            Assert.Equal(Row.bulletCount, range.Screen.listPointTrail.Count);
            foreach (var point in range.Screen.listPointTrail)
                off.Add(Math.Abs(point.Y - 1.35) / (distance - 1.5));     // from a metre before the eye to the face of the wall
            for (int frame = 0; frame < 10; frame++)
                GameLoop.Frame(Step);
        }
        double widest = Math.Tan(Row.angle * Math.PI / 180);
        Assert.InRange(off.Max(), widest * 0.8, widest * 1.1);
        IsNear(widest / Math.PI, off);                          // the mean of an even radius times an even sine
    }

    [Theory]
    [InlineData(0)]
    [InlineData(45)]
    [InlineData(-45)]
    public void Pellets_spread_as_wide_as_high_whichever_way_the_player_looks(float yaw)
    {
        var turn = Angles.ToRotation(new Vector3(0, yaw, 0));
        var goal = Vector3.Transform(Vector3.UnitZ * Reach, turn);
        List<double> wide = [], high = [];
        for (int i = 0; i < 10_000; i++)
        {
            var off = Vector3.Transform(MainUIEvent.RandomPoint(default, goal, 5) - goal, Quaternion.Inverse(turn));
            wide.Add(Math.Abs(off.X));
            high.Add(Math.Abs(off.Y));
        }
        Assert.InRange(wide.Average() / high.Average(), 0.9, 1.1);
    }

    [Theory]
    [InlineData(GunInfos.GUNID.M1911)]
    [InlineData(GunInfos.GUNID.Magnum)]
    [InlineData(GunInfos.GUNID.McMilanCS5)]
    [InlineData(GunInfos.GUNID.Sniper_AWM)]
    [InlineData(GunInfos.GUNID.Crossbow_001)]
    public void A_shot_goes_through_as_many_as_its_gun_says_and_hurts_each_as_much(GunInfos.GUNID id)
    {
        Open(id);
        Gun.fatalPercent = -1;
        Dummy[] row = [.. Enumerable.Range(0, 6).Select(i => Add(3 + i))];
        Shoot(after: 1);
        Assert.Equal(Row.penetrateLimit, row.Count(dummy => dummy.hits > 0));
        Assert.All(row, dummy => Assert.Equal(dummy.hits * Row.damage, dummy.damageTaken));
    }

    [Theory]
    [InlineData(GunInfos.GUNID.Magnum)]
    [InlineData(GunInfos.GUNID.Crossbow_001)]
    public void It_does_so_through_heads_too(GunInfos.GUNID id)
    {
        Open(id);
        Dummy[] row = [.. Enumerable.Range(0, 3).Select(i => Add(3 + i))];
        var eye = range.Player.Transform;
        eye.Position = row[0].headCollider!.colliderNodes[0].GetWorldCenter() with { Z = 0 };
        Shoot(after: 1);
        Assert.Equal(Row.penetrateLimit, row.Count(dummy => dummy.hits > 0));
    }

    [Fact]
    public void In_a_rage_a_shot_goes_through_more()
    {
        Open(GunInfos.GUNID.M1911);
        Dummy[] row = [.. Enumerable.Range(0, 6).Select(i => Add(3 + i))];
        range.Player.PlayerPow();
        Shoot(after: 1);
        Assert.InRange(row.Count(static dummy => dummy.hits > 0), Row.penetrateLimit + 1, row.Length);
    }

    /// <summary>In a throng some are pushed against the player: nobody could end a battle with one whom no shot meets.</summary>
    [Fact]
    public void A_shot_meets_somebody_who_is_pressed_against_the_player()
    {
        Open(GunInfos.GUNID.AK47);
        var dummy = Add(0.9f);
        Shoot();
        Assert.NotEqual(0, dummy.hits);
    }

    /// <summary>Its first step leads past him and into the wall behind him; and a bat reaches as far as the bow before the arrow flies.</summary>
    [Theory]
    [InlineData(2, 0.6f)]
    [InlineData(2.2f, 4)]
    public void An_arrow_hits_somebody_near(float distance, float depth)
    {
        Open(GunInfos.GUNID.Crossbow_001);
        AddWall(distance + 1);
        var dummy = Add(distance);
        dummy.GetComponent<BoxCollider>()!.Size = new Vector3(0.6f, 1.8f, depth);
        Shoot();
        Assert.NotEqual(0, dummy.hits);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void An_arrow_is_paid_for_as_many_at_once_as_it_has_gone_through(int zombies)
    {
        Open(GunInfos.GUNID.Crossbow_001);
        for (int i = 0; i < zombies; i++)
            Add(3 + i).curTotalHP = 1;
        // Somebody beside its way: only his arm's reach is touched.
        Add(6).Transform.Position += new Vector3(0.32f, 0, 0);
        Shoot(after: 1);
        Assert.Equal(zombies > 1 ? 1 : 0, range.Player.countMultiMegaKill);
    }

    /// <summary>They arrive long after the shot.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(20)]
    public void Homing_shots_are_paid_for_as_many_at_once_as_they_kill(float distance)
    {
        Open(GunInfos.GUNID.AC12);
        for (int i = -1; i <= 1; i++)
            Add(distance, i).curTotalHP = 1;
        Shoot(after: 2);
        Assert.Equal(1, range.Player.countMultiMegaKill);
    }

    [Fact]
    public void Homing_shots_fly_on_to_where_somebody_has_burst_and_hurt_nobody_who_comes_in_his_body()
    {
        Open(GunInfos.GUNID.AC12);
        var dummy = Add(15);
        Shoot(after: 0.1f);
        Assert.Equal(MyTrail.TrailState.Move, SceneObject.FindFirst<MyTrail>()!.currentState);
        dummy.Transform.Position = Gameplay.ZOMBIE_HIDDEN_PLACE;
        dummy.uuid++;
        for (int frame = 0; frame < 50; frame++)
        {
            GameLoop.Frame(Step);
            Assert.All(SceneObject.FindAll<MyTrail>(), static shot => Assert.InRange(shot.Transform.Position.Y, 0, 3));
        }
        Assert.Equal(0, dummy.hits);
    }

    /// <summary>As a rage does it for the player, who then stands still among the dead.</summary>
    [Theory]
    [InlineData(0.9f)]
    [InlineData(10)]
    public void A_crossbow_settles_on_a_head_however_near_it_is(float distance)
    {
        Open(GunInfos.GUNID.Crossbow_001);
        var view = range.Player.Transform;
        var head = view.Position + new Vector3(0.1f, 0.2f, distance);
        for (int frame = 0; frame < 20; frame++)
        {
            view.Forward = head - range.Player.AimOrigin;
            GameLoop.Frame(Step);
        }
        var way = head - Gun.directionLineForCrossbow!.Transform.Position;
        Assert.InRange((way - Vector3.Dot(way, view.Forward) * view.Forward).Length(), 0, 0.02f);
    }

    [Fact]
    public void Gloves_for_head_shots_hurt_heads_more_and_nothing_else()
    {
        Record.curHandSkin = 1;
        ConfigManager.instance.configHandSkin.GetIDSkinRecords(1)!.headShotRate = 50;
        Open(GunInfos.GUNID.Magnum);
        Gun.fatalPercent = -1;
        var dummy = Add(5);
        int Take(ZombiePart hit)
        {
            int before = dummy.damageTaken;
            dummy.GetComponentsInChildren<ZombiePartDetectOnHit>().First(part => part.part == hit).CallMyPartHit(new Strike { Direction = Vector3.UnitZ });
            return dummy.damageTaken - before;
        }
        Assert.Equal((Gun.damage, Gun.damage * 3 / 2), (Take(ZombiePart.BodyUpper), Take(ZombiePart.Head)));
    }

    [Fact]
    public void They_do_so_also_with_the_flame_thrower()
    {
        Record.curHandSkin = 1;
        ConfigManager.instance.configHandSkin.GetIDSkinRecords(1)!.headShotRate = 100;
        Open(GunInfos.GUNID.FlameThrower);
        Gun.fatalPercent = -1;
        var dummy = Add(5);
        range.Player.Transform.Forward = dummy.headCollider!.colliderNodes[0].GetWorldCenter() - range.Player.AimOrigin;
        Shoot(after: 1);
        Assert.Equal((1, 2 * Gun.damage), (dummy.hits, dummy.damageTaken));
    }

    /// <summary>At once or by burning on; also of an ability that no animation knows.</summary>
    [Fact]
    public void Nobody_walks_on_whom_an_ability_has_left_no_health()
    {
        ZombieYard.AddFloor();
        var yard = new ZombieYard(new Vector3(0, 1.6f, 0));
        yard.Take(GunInfos.GUNID.AK47);
        foreach (var kind in Enum.GetValues<Skill_Type>().Append((Skill_Type)100))
            foreach (bool isAtOnce in (ReadOnlySpan<bool>)[true, false])
            {
                var walker = yard.Send(ZombieModel.Homeless, 1000, new Vector3(0, 0, 12), 180);
                while (walker.livingState != ZombieLivingState.ZOMBIE_LIVING || walker.stateManager?.currentState != ZombieState.Move)
                    GameLoop.Frame(Step);
                yard.Gun.damage = walker.totalHP;       // launched grenades do the damage of the gun
                var strength = isAtOnce ? new SkillSpAbConfig { totalDam = walker.totalHP } : new() { damPerSecond = (byte)walker.totalHP, timeAlive = 5 };
                walker.zombieSbApEffControl!.InitializeSpAb(strength, Vector3.Zero, kind, isRagdoll: true, 0);
                for (float passed = 0; passed < 2; passed += Step)
                    GameLoop.Frame(Step);
                Assert.True(walker.stateManager.currentState == ZombieState.Dead, $"{kind}: {walker.stateManager.currentState} with {walker.curTotalHP}");
            }
    }

    [Fact]
    public void Somebody_who_is_hit_in_every_frame_answers_meanwhile()
    {
        ZombieYard.AddFloor();
        var yard = new ZombieYard(new Vector3(0, 1.6f, 0));
        yard.Take(GunInfos.GUNID.Minigun);
        var walker = yard.Send(ZombieModel.Homeless, 1000, new Vector3(0, 0, 12), 180);
        while (walker.livingState != ZombieLivingState.ZOMBIE_LIVING || walker.stateManager?.currentState != ZombieState.Move)
            GameLoop.Frame(Step);
        for (int frame = 0; frame < 10; frame++)
        {
            walker.BeHit(new Strike { Part = ZombiePart.BodyUpper, Damage = 1 });
            GameLoop.Frame(Step);
        }
        Assert.True(walker.behitCount >= 3);
    }

    /// <summary>A death is settled some frames after its shot. Counted twice, it would end a sniper's battle too early.</summary>
    [Fact]
    public void Nobody_is_killed_twice()
    {
        Open(GunInfos.GUNID.Sniper_AWM);
        var dummy = Add(10);
        dummy.curTotalHP = 1;
        var part = dummy.GetComponentsInChildren<ZombiePartDetectOnHit>().First(part => part.part == ZombiePart.BodyUpper);
        bool Hit() => GuiManager.instance.mainUIController!.mainUIEvent!.BulletHitZombie(
            GunType.Normal, part, dummy.Transform.Position, dummy.Transform.Position, Vector3.Zero, null, 0, 0, default);
        Assert.Equal((true, false), (Hit(), Hit()));
    }

    /// <summary>Ice bursts at once, so its death has been counted when the shot asks whether it was the last.</summary>
    [Theory]
    [InlineData(false, 1, true)]
    [InlineData(false, 2, false)]
    [InlineData(true, 2, false)]
    public void Only_the_last_to_fall_is_watched_by_a_sniper(bool isFrozen, int zombies, bool isWatched)
    {
        Open(GunInfos.GUNID.Sniper_AWM);
        var dummy = Add(20);
        Gameplay.instance.totalZombie = zombies;
        dummy.isDeadAlready = isFrozen;
        Gameplay.instance.currentZombieDestroyed = isFrozen ? 1 : 0;
        Assert.Equal(isWatched, Gameplay.instance.ShouldActionLastShotSniper(1, [dummy], dummy.Transform.Position));
    }

    [Theory]
    [MemberData(nameof(Guns))]
    public void Every_gun_tells_of_its_hits_and_kills(GunInfos.GUNID id)
    {
        Open(id);
        Gun.fatalPercent = -1;
        var dummy = Add(6);
        Assert.False(Answers(() => range.Shoot()));
        dummy.curTotalHP = 1;
        Assert.True(Answers(() => range.Shoot()));
    }

    /// <summary>So do blasts, but for the last one of a boss, which is nobody's hit.</summary>
    [Fact]
    public void Blasts_tell_of_their_victims()
    {
        Open(GunInfos.GUNID.M1911);
        var place = Add(6).Transform.Position;
        foreach (Action burst in (ReadOnlySpan<Action>)[() => range.Player.UseFireSpAbForGrenades(place), () => range.Player.UseFireEnvirSpAb(place),
            () => range.Player.UseNovaSpAb(place)])
            Assert.NotNull(Answers(burst));
        Assert.Null(Answers(() => range.Player.UseFireSpecial(place)));
    }

    /// <summary>Pump and bolt are worked after each shot, and go on when the hands already rest.</summary>
    [Theory]
    [InlineData(GunInfos.GUNID.M3S90)]
    [InlineData(GunInfos.GUNID.McMilanCS5)]
    public void A_gun_that_is_loaded_by_hand_is_heard_after_the_shot(GunInfos.GUNID id)
    {
        Open(id);
        Shoot(after: 0.64f);
        string load = QUtil.GetPathEffByID((EffectID)Gun.gunLoader!.configAnim!.soundLoad);
        Assert.Contains(SoundManager.instance.GetComponentsInChildren<SoundPlayer>(), player => player.Name == load && player.IsPlaying);
    }

    /// <summary>Whether the mark at the crosshair told of a kill; null when it did not show.</summary>
    bool? Answers(Action act)
    {
        var mark = range.Screen.hitMark = new SceneObject("Mark").AddComponent<HitMark>();
        act();
        for (float passed = 0; passed < 1 && mark.Alpha == 0; passed += Step)
            GameLoop.Frame(Step);
        return mark.Alpha > 0 ? mark.IsKill : null;
    }

    [Fact]
    public void A_wave_jumps_over_nobody_however_long_a_frame_takes()
    {
        Open(GunInfos.GUNID.SoundBreaker);
        Dummy[] row = [Add(5), Add(8), Add(11), Add(14)];
        range.Shoot();
        for (int i = 0; i < 12; i++)
            GameLoop.Frame(0.1f);
        Assert.All(row, static dummy => Assert.NotEqual(dummy.totalHP, dummy.curTotalHP));
    }

    [Fact]
    public void A_long_burst_is_heard_to_hit_until_its_end()
    {
        Open(GunInfos.GUNID.P90);
        var mark = new SceneObject("Mark").AddComponent<HitMark>();
        for (float passed = 0; passed < 2; passed += Step)
        {
            mark.Show(false, EffectID.BulletFleshHit, false);
            GameLoop.Frame(Step);
        }
        string hit = QUtil.GetPathEffByID(EffectID.BulletFleshHit);
        Assert.Contains(SoundManager.instance.GetComponentsInChildren<SoundPlayer>(), player => player.Name == hit && player.IsPlaying);
    }

    /// <summary>Bullets hurt as much wherever they arrive, up to where shots are looked for.</summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(20, true)]
    [InlineData(Reach, true)]
    [InlineData(Reach + 3, false)]
    public void Distance_takes_nothing_off_a_bullet_until_it_is_out_of_reach(float distance, bool hits)
    {
        Open(GunInfos.GUNID.AK47);
        Gun.fatalPercent = -1;
        var dummy = Add(distance);
        Shoot();
        Assert.Equal((hits ? Row.damage : 0, hits), (dummy.damageTaken, Gameplay.instance.IsFullAccuracy));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(20, false)]
    public void A_grenade_hits_whomever_its_burst_reaches(float aside, bool hits)
    {
        Open(GunInfos.GUNID.MGL);
        AddWall(10);
        Add(8, aside);
        Shoot();
        Assert.Equal(hits, Gameplay.instance.IsFullAccuracy);
    }

    /// <summary>The player sees the shot in the very frame of the press.</summary>
    [Theory]
    [MemberData(nameof(Guns))]
    public void The_muzzle_answers_at_once(GunInfos.GUNID id)
    {
        Open(id);
        int left = Gun.curBullet;
        range.Screen.OnFireBtnPressEvent(true);
        GameLoop.Frame(Step);
        if (id == GunInfos.GUNID.Minigun)
        {
            Assert.Equal(TwoHandStatus.ShootStart, Gun.handStatus);     // its barrels turn first
            return;
        }
        Assert.Equal(left - 1, Gun.curBullet);
        if (id != GunInfos.GUNID.Crossbow_001)
            Assert.True(Gun.GetComponentsInChildren<Effect>().Exists(effect => effect.Path.StartsWith("Effects/Muzzle", StringComparison.Ordinal) && effect.IsAlive)
                || id == GunInfos.GUNID.FlameThrower && GunController.flameCounter > 0);
    }

    [Fact]
    public void A_shot_brushes_somebody_only_when_nobody_is_right_on_its_line()
    {
        Open(GunInfos.GUNID.AK47);
        var (near, eye) = (Add(5), range.Player.mainCamera!.Transform.Position);
        var head = near.headCollider!.colliderNodes[0];
        var far = Add(8);
        var aim = far.bodyPart!.fastCollider!.colliderNodes[0].GetWorldCenter();
        var beside = eye + (aim - eye) * 0.6f + Vector3.UnitX * (head.GetWorldRadius() + Row.radius_Cast / 2);
        near.Transform.Position += beside - head.GetWorldCenter();
        Assert.Equal(far, Hit());
        far.Transform.Position += Vector3.UnitX * 5;
        GameLoop.Frame(Step);
        Assert.Equal(near, Hit());

        ZombieBase? Hit()
        {
            List<BulletHit>? hits = null;
            QUtil.GetZombieColForGun(eye, eye + (aim - eye) * 2, Row.radius_Cast, out var met);
            QUtil.GetZombiePartColForGun(eye, eye + (aim - eye) * 2, met, Row.radius_Cast, 1, false, ref hits);
            return hits.FirstOrDefault().hitObject?.GetComponent<ZombiePartDetectOnHit>()?.zombieRoot?.GetComponent<ZombieBase>();
        }
    }

    [Fact]
    public void A_held_trigger_does_as_much_at_any_frame_rate()
    {
        Assert.InRange(Harm(30) / Harm(144), 0.96f, 1.04f);

        float Harm(int rate)
        {
            const int Seconds = 4;
            Start();
            Open(GunInfos.GUNID.Minigun);
            Gun.fatalPercent = -1;
            var dummy = Add(3);
            range.Screen.OnFireBtnPressEvent(true);
            for (int frame = 0; frame < Seconds * rate; frame++)
                GameLoop.Frame(1f / rate);
            return dummy.damageTaken;
        }
    }

    /// <summary>Around the butcher is a room in which he runs others over.</summary>
    [Fact]
    public void An_arrow_reaches_the_butcher()
    {
        Open(GunInfos.GUNID.Crossbow_001);
        var dummy = Add(6);
        var around = new SceneObject("Runs over", dummy.Transform).AddComponent<BoxCollider>();
        (around.Center, around.Size, around.IsTrigger) = (new Vector3(0, 1.2f, 0.6f), new Vector3(2, 2.4f, 1.8f), true);
        around.SceneObject.AddComponent<ButcherColliderTrigger>();
        Shoot(after: 0.5f);
        Assert.Equal(1, dummy.hits);
    }

    [Fact]
    public void Flames_burn_whoever_stands_behind_the_fallen()
    {
        Open(GunInfos.GUNID.FlameThrower);
        var dummy = Add(6);
        range.Player.Transform.Forward = dummy.bodyPart!.fastCollider!.colliderNodes[0].GetWorldCenter() - range.Player.AimOrigin;
        for (int bone = 0; bone < 3; bone++)
        {
            var limb = new SceneObject("Limb") { Layer = (int)QLayer.Bip };
            limb.Transform.Position = new Vector3(0, 1.2f, 3 + bone * 0.5f);
            limb.AddComponent<BoxCollider>().Size = Vector3.One;
        }
        Shoot(after: 1);
        Assert.True(dummy.curTotalHP < dummy.totalHP);
    }

    [Theory]
    [InlineData(4), InlineData(8), InlineData(14)]
    public void A_grenade_does_not_fly_over_the_head_at_which_it_is_thrown(float distance)
    {
        ZombieYard.AddFloor();
        Open(GunInfos.GUNID.MP5);
        var dummy = Add(distance);
        var player = range.Player;
        player.Transform.Position = new Vector3(0, 1.7f, 0);
        player.Transform.Forward = dummy.headCollider!.Transform.Position - player.Transform.Position;
        player.grenadesCount = 1;
        player.OnThrowingGrenades();
        for (float passed = 0; passed < 1.2f; passed += Step)
            GameLoop.Frame(Step);
        Assert.True(dummy.curTotalHP < dummy.totalHP);
    }
}
