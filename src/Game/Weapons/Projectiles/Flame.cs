using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A flame in flight. It affects the first two things that it touches.</summary>
public sealed class Flame : Component, IFlyingShot
{
    /// <summary>Damage of burning, as a fraction of the hit that ignited the zombie.</summary>
    public const float DAMAGE_PERCENT_ONFIRE = 0.4f;

    /// <summary>Minimum chance of a hit on the head, 0 to 1.</summary>
    public const float HITSHOT_PERCENT = 0.1f;

    const int MaxContacts = 2;

    /// <summary>Cumulative chances of the three burning animations, in percent.</summary>
    static readonly int[] ONFIRE_ANIM_PERCENT = [33, 66, 100];

    /// <summary>Seconds of flight.</summary>
    public float lifeTime = 0.6f;

    /// <summary>Fraction of the distance to <see cref="toPoint"/> that it flies per second.</summary>
    public float speed = 0.62f;

    [Runtime] public Vector3 fromPoint, toPoint, direction;
    [Runtime] public float currentTime;
    [Runtime] public int damage, hitcounter, kills;
    [Runtime] public bool isCrit, isHitCounted;
    HitInfo shot;

    FlyingVolume? Volume => field ??= GetComponent<FlyingVolume>();

    protected override void OnEnabled() => GunController.flameCounter++;

    protected override void OnDisabled() => GunController.flameCounter--;

    public void Init(Vector3 targetPoint, int shotDamage, bool isCritical, in HitInfo hitInfo)
    {
        (fromPoint, toPoint) = (Transform.Position, targetPoint);
        direction = toPoint - fromPoint;
        (damage, isCrit, shot, currentTime) = (shotDamage, isCritical, hitInfo, lifeTime);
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
        if (currentTime > 0 || Volume is { HasUntestedPath: true })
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
            return;                                 // neither ragdolls nor the butcher's trigger volume shield what is behind them
        var zombie = other.GetComponent<ZombieBase>();
        // Colliders are wider than bodies: a zombie beside the path would take the flame from the one that is aimed at.
        if (hitcounter >= MaxContacts || zombie?.IsOnLine(fromPoint, toPoint, Volume?.radius ?? 0, out _) == false)
            return;
        hitcounter++;
        if (zombie != null)
            Burn(zombie);
        else if (other.GetComponent<ControlDynamicObject>() is { } dynamicObject)
            dynamicObject.BeHit(Transform.Position, GunType.Lightning);
        else if (other.Transform.Parent.OrNull()?.GetComponent<OBThrowByZombie>() is { } thrown)
            thrown.Behit(Transform.Position, damage, isCrit);
    }

    void Burn(ZombieBase zombie)
    {
        Battle.CountHitOnce(ref isHitCounted);
        float radius = BattleScreen?.gunConfigCur?.radius_Cast ?? 0;
        bool isHead = zombie.headCollider.OrNull()?.IsCylindricalIntersect(fromPoint, toPoint, radius, out _, out _) == true;
        var equipment = zombie.zombieEquipment.OrNull();
        bool hasHat = equipment is { hasHat: true };
        if (equipment is { hasShield: true })
            Hit(zombie, ZombiePart.Shield, byFlameThrower: false);
        else if (hasHat && isHead)
            Hit(zombie, ZombiePart.Hat, byFlameThrower: true);
        else if (!hasHat && isHead && RandomSource.Engine.NextDouble() < (BattleScreen?.percentFlameHitHead ?? 0))
            Hit(zombie, ZombiePart.Head, byFlameThrower: true);
        else
            zombie.BeHitSkill(shot with
            {
                Damage = damage,
                Point = Transform.Position,
                Direction = zombie.Transform.Position,
                Ability = Skill_Type.FireEnvir,
                Skill = PickBurningAnimation(zombie),
                Flame = this,
            });
    }

    void Hit(ZombieBase zombie, ZombiePart part, bool byFlameThrower) =>
        zombie.BeHit(shot with
        {
            Damage = Game.player.OrNull()?.gun.OrNull()?.GetDamageTo(part, damage) ?? damage,
            Part = part,
            Point = Transform.Position,
            Direction = direction,
            ByFlameThrower = byFlameThrower,
            Flame = this,
        });

    internal static AnimSkill PickBurningAnimation(ZombieBase zombie)
    {
        int roll = RandomSource.Engine.Next(1, 101);
        return zombie.CanEffectByFlame() ? AnimSkill.OnFire1 + Array.FindIndex(ONFIRE_ANIM_PERCENT, limit => roll <= limit) : AnimSkill.Fire;
    }
}
