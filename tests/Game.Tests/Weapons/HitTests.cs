using System.Numerics;
using Morvane.Engine;
using Morvane.Range;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Weapons;

/// <summary>Tests the damage of hits, what they count for, and how they are shown.</summary>
public class HitTests : ShootingTest
{
    [Theory]
    [MemberData(nameof(Guns))]
    public void Critical_hits_have_the_right_probability_and_double_damage(GunInfos.GUNID id)
    {
        const int Hits = 10_000;
        SetUp(id);
        var critical = new List<double>();
        for (int i = 0; i < Hits; i++)
        {
            int damage = Gun.GetDamage(out bool isCrit);
            critical.Add(isCrit ? 1 : 0);
            Assert.Equal(isCrit ? 2 * Stats.damage : Stats.damage, damage);
        }
        AssertMean((Stats.fatalPercent + 1) / 100.0, critical);       // a roll of 0 is always critical
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void An_arrow_through_several_zombies_counts_as_a_multiple_kill(int zombies)
    {
        SetUp(GunInfos.GUNID.Crossbow_001);
        for (int i = 0; i < zombies; i++)
            AddDummy(3 + i).curTotalHP = 1;
        // The arrow passes beside this zombie and touches only its large collider.
        AddDummy(6).Transform.Position += new Vector3(0.32f, 0, 0);
        Shoot(secondsAfter: 1);
        Assert.Equal(zombies > 1 ? 1 : 0, range.Player.countMultiMegaKill);
    }

    /// <summary>The projectiles arrive long after the shot.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(20)]
    public void Homing_shots_count_as_multiple_kills(float distance)
    {
        SetUp(GunInfos.GUNID.AC12);
        for (int i = -1; i <= 1; i++)
            AddDummy(distance, i).curTotalHP = 1;
        Shoot(secondsAfter: 2);
        Assert.Equal(1, range.Player.countMultiMegaKill);
    }

    [Fact]
    public void Homing_shots_continue_to_where_a_zombie_has_burst_and_do_not_hit_its_next_spawn()
    {
        SetUp(GunInfos.GUNID.AC12);
        var dummy = AddDummy(15);
        Shoot(secondsAfter: 0.1f);
        Assert.Equal(MyTrail.TrailState.Move, SceneObject.FindFirst<MyTrail>()!.currentState);
        dummy.Transform.Position = Gameplay.ZOMBIE_HIDDEN_PLACE;
        dummy.uuid++;
        for (int frame = 0; frame < 50; frame++)
        {
            GameLoop.Frame(FrameSeconds);
            Assert.All(SceneObject.FindAll<MyTrail>(), static shot => Assert.InRange(shot.Transform.Position.Y, 0, 3));
        }
        Assert.Equal(0, dummy.hits);
    }

    [Fact]
    public void Headshot_gloves_increase_only_head_damage()
    {
        Record.curHandSkin = 1;
        ConfigManager.instance.configHandSkin.GetIDSkinRecords(1)!.headShotRate = 50;
        SetUp(GunInfos.GUNID.Magnum);
        Gun.fatalPercent = -1;
        var dummy = AddDummy(5);
        int HitAndGetDamage(ZombiePart target)
        {
            int before = dummy.damageTaken;
            dummy.GetComponentsInChildren<ZombiePartDetectOnHit>().First(part => part.part == target).CallMyPartHit(new HitInfo { Direction = Vector3.UnitZ });
            return dummy.damageTaken - before;
        }
        Assert.Equal((Gun.damage, Gun.damage * 3 / 2), (HitAndGetDamage(ZombiePart.BodyUpper), HitAndGetDamage(ZombiePart.Head)));
    }

    [Fact]
    public void Headshot_gloves_also_work_with_the_flame_thrower()
    {
        Record.curHandSkin = 1;
        ConfigManager.instance.configHandSkin.GetIDSkinRecords(1)!.headShotRate = 100;
        SetUp(GunInfos.GUNID.FlameThrower);
        Gun.fatalPercent = -1;
        var dummy = AddDummy(5);
        range.Player.Transform.Forward = dummy.headCollider!.colliderNodes[0].GetWorldCenter() - range.Player.AimOrigin;
        Shoot(secondsAfter: 1);
        Assert.Equal((1, 2 * Gun.damage), (dummy.hits, dummy.damageTaken));
    }

    /// <summary>Immediately or by burning; also for an ability that has no animation.</summary>
    [Fact]
    public void Zombies_without_health_die_after_any_ability()
    {
        ZombieYard.AddFloor();
        var yard = new ZombieYard(new Vector3(0, 1.6f, 0));
        yard.EquipGun(GunInfos.GUNID.AK47);
        foreach (var kind in Enum.GetValues<Skill_Type>().Append((Skill_Type)100))
            foreach (bool isImmediate in (ReadOnlySpan<bool>)[true, false])
            {
                var walker = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 12), 180);
                RunUntil(() => walker.livingState == ZombieLivingState.ZOMBIE_LIVING && walker.stateManager?.currentState == ZombieState.Move);
                yard.Gun.damage = walker.totalHP;       // launched grenades do the gun's damage
                var ability = isImmediate ? new SkillSpAbConfig { totalDam = walker.totalHP } : new() { damPerSecond = (byte)walker.totalHP, timeAlive = 5 };
                walker.zombieSbApEffControl!.InitializeSpAb(ability, Vector3.Zero, kind, isRagdoll: true, 0);
                RunFor(2);
                Assert.True(walker.stateManager!.currentState == ZombieState.Dead, $"{kind}: {walker.stateManager.currentState} with {walker.curTotalHP}");
            }
    }

    [Fact]
    public void A_zombie_hit_in_every_frame_still_reacts()
    {
        ZombieYard.AddFloor();
        var yard = new ZombieYard(new Vector3(0, 1.6f, 0));
        yard.EquipGun(GunInfos.GUNID.Minigun);
        var walker = yard.Spawn(ZombieModel.Homeless, 1000, new Vector3(0, 0, 12), 180);
        RunUntil(() => walker.livingState == ZombieLivingState.ZOMBIE_LIVING && walker.stateManager?.currentState == ZombieState.Move);
        for (int frame = 0; frame < 10; frame++)
        {
            walker.BeHit(new HitInfo { Part = ZombiePart.BodyUpper, Damage = 1 });
            GameLoop.Frame(FrameSeconds);
        }
        Assert.True(walker.behitCount >= 3);
    }

    /// <summary>
    /// A death is processed some frames after its shot. If it were counted twice, a sniper battle would end too early.
    /// </summary>
    [Fact]
    public void A_zombie_is_killed_only_once()
    {
        SetUp(GunInfos.GUNID.Sniper_AWM);
        var dummy = AddDummy(10);
        dummy.curTotalHP = 1;
        var part = dummy.GetComponentsInChildren<ZombiePartDetectOnHit>().First(part => part.part == ZombiePart.BodyUpper);
        bool Hit() => GuiManager.instance.mainUIController!.mainUIEvent!.BulletHitZombie(
            GunType.Normal, part, dummy.Transform.Position, dummy.Transform.Position, Vector3.Zero, null, 0, 0, default);
        Assert.Equal((true, false), (Hit(), Hit()));
    }

    /// <summary>
    /// Ice shatters immediately, so this death has already been counted when the shot tests whether it was the last one.
    /// </summary>
    [Theory]
    [InlineData(false, 1, true)]
    [InlineData(false, 2, false)]
    [InlineData(true, 2, false)]
    public void Only_the_last_kill_shows_the_bullet_view_of_the_sniper(bool isFrozen, int zombies, bool isShown)
    {
        SetUp(GunInfos.GUNID.Sniper_AWM);
        var dummy = AddDummy(20);
        Gameplay.instance.totalZombie = zombies;
        dummy.isDeadAlready = isFrozen;
        Gameplay.instance.currentZombieDestroyed = isFrozen ? 1 : 0;
        Assert.Equal(isShown, Gameplay.instance.ShouldActionLastShotSniper(1, [dummy], dummy.Transform.Position));
    }

    [Theory]
    [MemberData(nameof(Guns))]
    public void Every_gun_shows_hit_markers_for_hits_and_kills(GunInfos.GUNID id)
    {
        SetUp(id);
        Gun.fatalPercent = -1;
        var dummy = AddDummy(6);
        Assert.False(GetHitMarker(() => range.Shoot()));
        dummy.curTotalHP = 1;
        Assert.True(GetHitMarker(() => range.Shoot()));
    }

    /// <summary>Explosions do as well, except for the final one of a boss, which is not the player's hit.</summary>
    [Fact]
    public void Explosions_show_hit_markers()
    {
        SetUp(GunInfos.GUNID.M1911);
        var position = AddDummy(6).Transform.Position;
        foreach (Action explosion in (ReadOnlySpan<Action>)[() => range.Player.UseFireSpAbForGrenades(position), () => range.Player.UseFireEnvirSpAb(position),
            () => range.Player.UseNovaSpAb(position)])
            Assert.NotNull(GetHitMarker(explosion));
        Assert.Null(GetHitMarker(() => range.Player.UseFireSpecial(position)));
    }

    /// <summary>The sound of a pump or bolt plays after each shot, and continues when the hands are already idle.</summary>
    [Theory]
    [InlineData(GunInfos.GUNID.M3S90)]
    [InlineData(GunInfos.GUNID.McMilanCS5)]
    public void The_pump_or_bolt_sound_plays_after_the_shot(GunInfos.GUNID id)
    {
        SetUp(id);
        Shoot(secondsAfter: 0.64f);
        string load = QUtil.GetPathEffByID((EffectID)Gun.gunLoader!.configAnim!.soundLoad);
        Assert.Contains(SoundManager.instance.GetComponentsInChildren<SoundPlayer>(), player => player.Name == load && player.IsPlaying);
    }

    /// <summary>Returns whether the hit marker showed a kill; null if it did not appear.</summary>
    bool? GetHitMarker(Action action)
    {
        var marker = range.Screen.hitMark = new SceneObject("Mark").AddComponent<HitMark>();
        action();
        for (float passed = 0; passed < 1 && marker.Alpha == 0; passed += FrameSeconds)
            GameLoop.Frame(FrameSeconds);
        return marker.Alpha > 0 ? marker.IsKill : null;
    }

    [Fact]
    public void Hit_sounds_continue_during_a_long_burst()
    {
        SetUp(GunInfos.GUNID.P90);
        var marker = new SceneObject("Mark").AddComponent<HitMark>();
        RunFor(2, () => marker.Show(false, EffectID.BulletFleshHit, false));
        string hit = QUtil.GetPathEffByID(EffectID.BulletFleshHit);
        Assert.Contains(SoundManager.instance.GetComponentsInChildren<SoundPlayer>(), player => player.Name == hit && player.IsPlaying);
    }

    [Fact]
    public void A_held_trigger_does_the_same_damage_at_any_frame_rate()
    {
        Assert.InRange(MeasureDamage(30) / MeasureDamage(144), 0.96f, 1.04f);

        float MeasureDamage(int frameRate)
        {
            const int Seconds = 4;
            RestartGame();
            SetUp(GunInfos.GUNID.Minigun);
            Gun.fatalPercent = -1;
            var dummy = AddDummy(3);
            range.Screen.OnFireBtnPressEvent(true);
            for (int frame = 0; frame < Seconds * frameRate; frame++)
                GameLoop.Frame(1f / frameRate);
            return dummy.damageTaken;
        }
    }
}
