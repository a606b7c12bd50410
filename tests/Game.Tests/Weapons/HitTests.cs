using System.Numerics;
using Morvane.Engine;
using Morvane.Range;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Weapons;

/// <summary>Tests the damage of hits, what they count for, and how they are shown.</summary>
public class HitTests : ShootingRun
{
    [Theory]
    [MemberData(nameof(Guns))]
    public void Critical_hits_have_the_right_probability_and_double_damage(GunInfos.GUNID id)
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
        IsNear((Row.fatalPercent + 1) / 100.0, critical);       // a roll of 0 is always critical
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void An_arrow_through_several_zombies_counts_as_a_multiple_kill(int zombies)
    {
        Open(GunInfos.GUNID.Crossbow_001);
        for (int i = 0; i < zombies; i++)
            Add(3 + i).curTotalHP = 1;
        // The arrow passes beside this zombie and touches only its large collider.
        Add(6).Transform.Position += new Vector3(0.32f, 0, 0);
        Shoot(after: 1);
        Assert.Equal(zombies > 1 ? 1 : 0, range.Player.countMultiMegaKill);
    }

    /// <summary>The projectiles arrive long after the shot.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(20)]
    public void Homing_shots_count_as_multiple_kills(float distance)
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

    [Fact]
    public void Headshot_gloves_increase_only_head_damage()
    {
        Record.curHandSkin = 1;
        ConfigManager.instance.configHandSkin.GetIDSkinRecords(1)!.headShotRate = 50;
        Open(GunInfos.GUNID.Magnum);
        Gun.fatalPercent = -1;
        var dummy = Add(5);
        int Take(ZombiePart hit)
        {
            int before = dummy.damageTaken;
            dummy.GetComponentsInChildren<ZombiePartDetectOnHit>().First(part => part.part == hit).CallMyPartHit(new HitInfo { Direction = Vector3.UnitZ });
            return dummy.damageTaken - before;
        }
        Assert.Equal((Gun.damage, Gun.damage * 3 / 2), (Take(ZombiePart.BodyUpper), Take(ZombiePart.Head)));
    }

    [Fact]
    public void Headshot_gloves_also_work_with_the_flame_thrower()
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

    /// <summary>Immediately or by burning; also for an ability that has no animation.</summary>
    [Fact]
    public void Zombies_without_health_die_after_any_ability()
    {
        ZombieYard.AddFloor();
        var yard = new ZombieYard(new Vector3(0, 1.6f, 0));
        yard.Take(GunInfos.GUNID.AK47);
        foreach (var kind in Enum.GetValues<Skill_Type>().Append((Skill_Type)100))
            foreach (bool isAtOnce in (ReadOnlySpan<bool>)[true, false])
            {
                var walker = yard.Send(ZombieModel.Homeless, 1000, new Vector3(0, 0, 12), 180);
                Until(() => walker.livingState == ZombieLivingState.ZOMBIE_LIVING && walker.stateManager?.currentState == ZombieState.Move);
                yard.Gun.damage = walker.totalHP;       // launched grenades do the gun's damage
                var strength = isAtOnce ? new SkillSpAbConfig { totalDam = walker.totalHP } : new() { damPerSecond = (byte)walker.totalHP, timeAlive = 5 };
                walker.zombieSbApEffControl!.InitializeSpAb(strength, Vector3.Zero, kind, isRagdoll: true, 0);
                Pass(2);
                Assert.True(walker.stateManager!.currentState == ZombieState.Dead, $"{kind}: {walker.stateManager.currentState} with {walker.curTotalHP}");
            }
    }

    [Fact]
    public void A_zombie_hit_in_every_frame_still_reacts()
    {
        ZombieYard.AddFloor();
        var yard = new ZombieYard(new Vector3(0, 1.6f, 0));
        yard.Take(GunInfos.GUNID.Minigun);
        var walker = yard.Send(ZombieModel.Homeless, 1000, new Vector3(0, 0, 12), 180);
        Until(() => walker.livingState == ZombieLivingState.ZOMBIE_LIVING && walker.stateManager?.currentState == ZombieState.Move);
        for (int frame = 0; frame < 10; frame++)
        {
            walker.BeHit(new HitInfo { Part = ZombiePart.BodyUpper, Damage = 1 });
            GameLoop.Frame(Step);
        }
        Assert.True(walker.behitCount >= 3);
    }

    /// <summary>
    /// A death is processed some frames after its shot. If it were counted twice, a sniper battle would end too early.
    /// </summary>
    [Fact]
    public void A_zombie_is_killed_only_once()
    {
        Open(GunInfos.GUNID.Sniper_AWM);
        var dummy = Add(10);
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
    public void Only_the_last_kill_shows_the_bullet_view_of_the_sniper(bool isFrozen, int zombies, bool isWatched)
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
    public void Every_gun_shows_hit_markers_for_hits_and_kills(GunInfos.GUNID id)
    {
        Open(id);
        Gun.fatalPercent = -1;
        var dummy = Add(6);
        Assert.False(Answers(() => range.Shoot()));
        dummy.curTotalHP = 1;
        Assert.True(Answers(() => range.Shoot()));
    }

    /// <summary>Explosions do as well, except for the final one of a boss, which is not the player's hit.</summary>
    [Fact]
    public void Explosions_show_hit_markers()
    {
        Open(GunInfos.GUNID.M1911);
        var place = Add(6).Transform.Position;
        foreach (Action burst in (ReadOnlySpan<Action>)[() => range.Player.UseFireSpAbForGrenades(place), () => range.Player.UseFireEnvirSpAb(place),
            () => range.Player.UseNovaSpAb(place)])
            Assert.NotNull(Answers(burst));
        Assert.Null(Answers(() => range.Player.UseFireSpecial(place)));
    }

    /// <summary>The sound of a pump or bolt plays after each shot, and continues when the hands are already idle.</summary>
    [Theory]
    [InlineData(GunInfos.GUNID.M3S90)]
    [InlineData(GunInfos.GUNID.McMilanCS5)]
    public void The_pump_or_bolt_sound_plays_after_the_shot(GunInfos.GUNID id)
    {
        Open(id);
        Shoot(after: 0.64f);
        string load = QUtil.GetPathEffByID((EffectID)Gun.gunLoader!.configAnim!.soundLoad);
        Assert.Contains(SoundManager.instance.GetComponentsInChildren<SoundPlayer>(), player => player.Name == load && player.IsPlaying);
    }

    /// <summary>Returns whether the hit marker showed a kill; null if it did not appear.</summary>
    bool? Answers(Action act)
    {
        var mark = range.Screen.hitMark = new SceneObject("Mark").AddComponent<HitMark>();
        act();
        for (float passed = 0; passed < 1 && mark.Alpha == 0; passed += Step)
            GameLoop.Frame(Step);
        return mark.Alpha > 0 ? mark.IsKill : null;
    }

    [Fact]
    public void Hit_sounds_continue_during_a_long_burst()
    {
        Open(GunInfos.GUNID.P90);
        var mark = new SceneObject("Mark").AddComponent<HitMark>();
        Pass(2, () => mark.Show(false, EffectID.BulletFleshHit, false));
        string hit = QUtil.GetPathEffByID(EffectID.BulletFleshHit);
        Assert.Contains(SoundManager.instance.GetComponentsInChildren<SoundPlayer>(), player => player.Name == hit && player.IsPlaying);
    }

    [Fact]
    public void A_held_trigger_does_the_same_damage_at_any_frame_rate()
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
}
