using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A burst of the flame thrower on its way. The first two things that it touches feel it.</summary>
public sealed class Flame : Component, IFlyingShot
{
    /// <summary>What burning costs, as a share of the hit that lit it.</summary>
    public const float DAMAGE_PERCENT_ONFIRE = 0.4f;

    /// <summary>Hits on heads, from 0 to 1, of a gun whose skin says nothing.</summary>
    public const float HITSHOT_PERCENT = 0.1f;

    const int MostContacts = 2;

    /// <summary>Three ways to move while burning: the number out of a hundred up to which each is drawn.</summary>
    static readonly int[] ONFIRE_ANIM_PERCENT = [33, 66, 100];

    /// <summary>Seconds that it flies, and how many times the way to where it was aimed it makes in one.</summary>
    public float lifeTime = 0.6f, speed = 0.62f;

    [Runtime] public Vector3 fromPoint, toPoint, direction;
    [Runtime] public float currentTime;
    [Runtime] public int damage, hitcounter, kills;
    [Runtime] public bool isCrit, isHitCounted;
    Strike shot;

    FlyingVolume? Volume => field ??= GetComponent<FlyingVolume>();

    protected override void OnEnabled() => GunController.flameCounter++;

    protected override void OnDisabled() => GunController.flameCounter--;

    public void Init(Vector3 des, int shotDamage, bool isCritical, in Strike ofGun)
    {
        (fromPoint, toPoint) = (Transform.Position, des);
        direction = toPoint - fromPoint;
        (damage, isCrit, shot, currentTime) = (shotDamage, isCritical, ofGun, lifeTime);
        hitcounter = kills = 0;
        isHitCounted = false;
        Transform.Forward = direction;
        Transform.LocalScale = Vector3.One;
    }

    public void AddKill() => kills++;

    protected override void OnFrame()
    {
        if (currentTime > 0)
            Volume?.Fly(direction * (speed * Math.Min(Clock.Delta, currentTime)));
        currentTime -= Clock.Delta;
        if (currentTime > 0 || Volume is { IsToBeSeen: true })
            return;
        CountKills();
        EffectPoolManager.instance.DeSpawnEff(Transform);
    }

    public void CountKills()
    {
        BattleScreen?.CheckMultiKill(kills);
        kills = 0;
    }

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.SceneObject.Layer == (int)QLayer.Bip || other.GetComponent<ButcherColliderTrigger>() != null)
            return;                                 // the fallen, and the room around the butcher, keep no flame from whoever is behind
        var zombie = other.GetComponent<ZombieBase>();
        // Boxes are wider than bodies: whoever only stands beside the way would take the flame from him at whom it is aimed.
        if (hitcounter >= MostContacts || zombie?.IsInTheWay(fromPoint, toPoint, Volume?.radius ?? 0, out _) == false)
            return;
        hitcounter++;
        if (zombie != null)
            Burn(zombie);
        else if (other.GetComponent<ControlDynamicObject>() is { } thing)
            thing.BeHit(Transform.Position, GunType.Lightning);
        else if (other.Transform.Parent.OrNull()?.GetComponent<OBThrowByZombie>() is { } thrown)
            thrown.Behit(Transform.Position, damage, isCrit);
    }

    void Burn(ZombieBase zombie)
    {
        Battle.CountHitOnce(ref isHitCounted);
        float radius = BattleScreen?.gunConfigCur?.radius_Cast ?? 0;
        bool isHead = zombie.headCollider.OrNull()?.IsCylindricalIntersect(fromPoint, toPoint, radius, out _, out _) == true;
        var worn = zombie.zombieEquipment.OrNull();
        bool hasHat = worn is { hasHat: true };
        if (worn is { hasShield: true })
            Hit(zombie, ZombiePart.Shield, byFlameThrower: false);
        else if (hasHat && isHead)
            Hit(zombie, ZombiePart.Hat, byFlameThrower: true);
        else if (!hasHat && isHead && RandomSource.Engine.NextDouble() < (BattleScreen?.percentFlameHitHead ?? 0))
            Hit(zombie, ZombiePart.Head, byFlameThrower: true);
        else
            zombie.BeHitSkill(shot with
            {
                Damage = damage, Point = Transform.Position, Direction = zombie.Transform.Position, Ability = Skill_Type.FireEnvir,
                Skill = DrawBurning(zombie), Flame = this,
            });
    }

    void Hit(ZombieBase zombie, ZombiePart part, bool byFlameThrower) =>
        zombie.BeHit(shot with
        {
            Damage = Game.player.OrNull()?.gun.OrNull()?.DamageTo(part, damage) ?? damage, Part = part, Point = Transform.Position,
            Direction = direction, ByFlameThrower = byFlameThrower, Flame = this,
        });

    internal static AnimSkill DrawBurning(ZombieBase zombie)
    {
        int roll = RandomSource.Engine.Next(1, 101);
        return zombie.CanEffectByFlame() ? AnimSkill.OnFire1 + Array.FindIndex(ONFIRE_ANIM_PERCENT, most => roll <= most) : AnimSkill.Fire;
    }
}
