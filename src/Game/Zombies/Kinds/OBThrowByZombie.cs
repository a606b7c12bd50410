using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// An object that a zombie throws at the player. The object itself moves straight to its target, while its visible part
/// rises and falls. It can be shot down in flight. The zombie keeps the object and throws it again.
/// </summary>
public sealed partial class OBThrowByZombie : Component
{
    public enum ObjectThrowType { Stone = 1, Poison = 2 }

    /// <summary>Scale from which objects fly twice as fast.</summary>
    const float MinDoubleSpeedScale = 5;

    /// <summary>Height above the target in metres from which no high arc is needed.</summary>
    const float MinFlatThrowHeight = 2.5f;

    /// <summary>Minimum flight time in seconds, so that the object can be shot down even at close range.</summary>
    const float MinFlightSeconds = 0.5f;

    const float DropForce = 100;

    /// <summary>Damage to the player, which the thrower sets.</summary>
    [Runtime] public int damage = 100;

    /// <summary>Metres that it rises above the hand, and metres below its target at which the fall would end.</summary>
    public float amountY, amouttYDown;

    /// <summary>Metres per second.</summary>
    public float speed = 1;

    /// <summary>The part that can be seen and hit, a child of this object.</summary>
    public SceneObject? obThrow;

    /// <summary>Path of the effect when it is shot down.</summary>
    public string nameEffectDestroyed = "";
    public ObjectThrowType type = ObjectThrowType.Stone;

    [Runtime] public int health, currentHealth;

    /// <summary>Whether it is in the air, where shots can break it.</summary>
    [Runtime] public bool cankill;

    /// <summary>Whether it has reached the player.</summary>
    [Runtime] public bool reach;

    /// <summary>The kind of zombie that threw it.</summary>
    [Runtime] public ZombieModel model;

    /// <summary>Time factor of this object alone.</summary>
    [Runtime] public float speedTweener = 1;

    /// <summary>The zombie that threw it. Slow motion and ice that affect the zombie also slow the object.</summary>
    ZombieBase? thrower;

    Tween? moveTween, riseTween, fallTween, spinTween;
    Vector3? localPos;
    SceneObject? goEff;

    /// <summary>
    /// Sets whether shots hit it or pass through it. Searches for targets only test the <see cref="FastCollider"/>.
    /// </summary>
    void SetShootable(bool canBeHit)
    {
        obThrow.OrNull()?.GetComponent<FastCollider>()?.isActive = canBeHit;
        obThrow.OrNull()?.GetComponent<Collider>()?.Enabled = canBeHit;
    }

    /// <summary>Whether it has no health left.</summary>
    public bool Destroyed() => currentHealth < 1;

    /// <summary>Prepares it for a throw, in the hand of the zombie. Shots pass through it there.</summary>
    public void Create(ZombieBase attacker, int health)
    {
        KillMotions();
        GetComponent<RigidBody>()?.IsKinematic = true;
        (model, this.health, currentHealth) = ((ZombieModel)attacker.zombieConfig.zombieType, health, health);
        (cankill, reach, thrower) = (false, false, attacker);
        SetShootable(false);
        SceneObject.SetActiveWithChildren(true);
        localPos ??= obThrow?.Transform.LocalPosition;
    }

    public void ZombieThrow(Vector3 fromPoint, Vector3 toPoint)
    {
        SetShootable(true);
        cankill = true;
        Transform.SetParent(Game.zombilePool.OrNull()?.Transform);
        Transform.Position = fromPoint;
        float flightSpeed = speed * (Transform.LocalScale.X >= MinDoubleSpeedScale ? 2 : 1), distance = Vector3.Distance(fromPoint, toPoint);
        float time = flightSpeed > 0 ? Math.Max(distance / flightSpeed, MinFlightSeconds) : 0;
        SoundManager.instance.ZombieThrow(model, fromPoint);
        moveTween = Tween.Move(Transform, toPoint, time).With(Ease.Linear).Then(ReachPlayer);
        if (obThrow.OrNull() is { } visiblePart)
        {
            StartArc(visiblePart.Transform, fromPoint, toPoint, time);
            spinTween = Tween.Value(0, 360, time, angle => visiblePart.Transform.LocalEulerAngles = new Vector3(0, angle, 0)).With(Ease.Linear).EndWith(this);
        }
        Game.zombilePool.OrNull()?.CacheActiveColliders();
    }

    /// <summary>
    /// Moves the visible part up and down during the flight. Stones rise for a quarter of the time, stay level for another
    /// quarter, and then fall. Poison falls as soon as it has risen. If it is thrown from a low position, it rises higher.
    /// </summary>
    void StartArc(Transform visiblePart, Vector3 from, Vector3 to, float time)
    {
        float riseSeconds = 0.25f * time, levelSeconds = riseSeconds, height = amountY;
        if (type != ObjectThrowType.Stone)
        {
            (riseSeconds, levelSeconds) = (0.2f * time, 0);
            if (from.Y - to.Y < MinFlatThrowHeight)
            {
                riseSeconds = 0.35f * time;
                height += to.Y - from.Y + 0.1f * Vector2.Distance(new Vector2(from.X, from.Z), new Vector2(to.X, to.Z));
            }
        }
        float fallSeconds = time - riseSeconds - levelSeconds, endHeight = to.Y - amouttYDown;
        riseTween = Tween.Value(0, height, riseSeconds, offset => SetHeight(visiblePart, from.Y + offset)).With(Ease.Linear).EndWith(this).Then(Fall);

        void Fall()
        {
            float? startHeight = null;                      // the height at the end of the level flight
            fallTween = Tween
                .Value(0, 1, fallSeconds, fraction => SetHeight(visiblePart, float.Lerp(startHeight ??= visiblePart.Position.Y, endHeight, fraction)))
                .With(Ease.CubicIn).After(levelSeconds).EndWith(this);
        }
    }

    static void SetHeight(Transform visiblePart, float height) => visiblePart.Position = visiblePart.Position with { Y = height };

    protected override void OnFrame()
    {
        float timeScale = speedTweener * (thrower.OrNull()?.SpeedFactor ?? 1);
        foreach (var motion in (ReadOnlySpan<Tween?>)[moveTween, riseTween, fallTween, spinTween])
            motion?.TimeScale = timeScale;
    }

    void ReachPlayer()
    {
        reach = true;
        Game.player.OrNull()?.BeHit(damage, model, attacker: null);
        if (cankill)
            DeadImmediate();
    }

    public void Behit(Vector3 pointHitFast, int damage, bool isCrit)
    {
        Screens.ShowDamage(damage, isCrit, pointHitFast);
        if (type == ObjectThrowType.Stone)
            EffectPoolManager.instance.SpawnEff(QUtil.GetPathEffByID(EffectID.GunHitGround), pointHitFast);
        currentHealth = Math.Max(0, currentHealth - damage);
        if (Destroyed())
            OBDead();
    }

    /// <summary>Breaks it if it is in the air.</summary>
    public void OBDead()
    {
        if (cankill)
            DeadImmediate();
    }

    /// <summary>Breaks it. The effect is shown unless the object has hit the player.</summary>
    public void DeadImmediate()
    {
        KillMotions();
        cankill = false;
        if (!reach && nameEffectDestroyed != "" && goEff.OrNull()?.ActiveInHierarchy != true
            && EffectPoolManager.instance.SpawnEff(nameEffectDestroyed, obThrow.OrNull()?.Transform.Position ?? Transform.Position) is { } burst)
        {
            goEff = burst;
            burst.Transform.LocalScale = Transform.LossyScale;
        }
        SceneObject.SetActive(false);
        if (obThrow.OrNull() is { } visiblePart && localPos is { } position)
            (visiblePart.Transform.LocalPosition, visiblePart.Transform.LocalRotation) = (position, Quaternion.Identity);
        if (EffectPoolManager.instance.pool is { } pool && pool.IsSpawned(SceneObject))
            pool.Despawn(SceneObject);
        Game.zombilePool.OrNull()?.CacheActiveColliders();
    }

    /// <summary>Drops it from the hand.</summary>
    public void Drop()
    {
        Transform.SetParent(null);
        if (GetComponent<RigidBody>() is not { } body)
            return;
        body.IsKinematic = false;
        body.AddForce(Transform.Forward * DropForce, Transform.Position);
    }

    void KillMotions()
    {
        foreach (var motion in (ReadOnlySpan<Tween?>)[moveTween, riseTween, fallTween, spinTween])
            motion?.Kill();
        (moveTween, riseTween, fallTween, spinTween) = (null, null, null, null);
    }
}
