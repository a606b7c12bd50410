using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Something that a zombie throws at the player. It goes straight to its goal, while what is seen of it rises, holds its height and
/// falls; on the way it can be shot down. The zombie keeps it and throws it again.
/// </summary>
public sealed partial class OBThrowByZombie : Component
{
    public enum ObjectThrowType { Stone = 1, Poison = 2 }

    /// <summary>Objects of this size fly twice as fast.</summary>
    const float Huge = 5;

    /// <summary>From this much above its goal there is no need to throw high.</summary>
    const float FromAbove = 2.5f;

    /// <summary>Seconds in the air, also from near by: nobody could shoot down what comes at once.</summary>
    const float LeastFlight = 0.5f;

    const float DropForce = 100;

    /// <summary>Damage to the player; whoever throws it says how much.</summary>
    [Runtime] public int damage = 100;

    /// <summary>How high it rises above the hand, and how far below its goal the fall would end.</summary>
    public float amountY, amouttYDown;

    /// <summary>Metres a second.</summary>
    public float speed = 1;

    /// <summary>What is seen and hit of it, below this object.</summary>
    public SceneObject? obThrow;

    /// <summary>What it looks like when it is shot down.</summary>
    public string nameEffectDestroyed = "";
    public ObjectThrowType type = ObjectThrowType.Stone;

    [Runtime] public int health, currentHealth;

    /// <summary>In the air, where shots break it.</summary>
    [Runtime] public bool cankill;

    /// <summary>The thrown thing has come to the player.</summary>
    [Runtime] public bool reach;

    /// <summary>The kind of zombie that threw it.</summary>
    [Runtime] public ZombieModel model;

    /// <summary>How fast time goes for it alone.</summary>
    [Runtime] public float speedTweener = 1;

    /// <summary>Whatever slows him slows it, too.</summary>
    ZombieBase? thrower;

    Tween? travel, rise, fall, spin;
    Vector3? localPos;
    SceneObject? goEff;

    /// <summary>Shots meet it or pass through it; those that look for a target go by the capsule alone.</summary>
    void LetShotsMeetIt(bool meet)
    {
        obThrow.OrNull()?.GetComponent<FastCollider>()?.isActive = meet;
        obThrow.OrNull()?.GetComponent<Collider>()?.Enabled = meet;
    }

    /// <summary>Without health left; nobody aims at it.</summary>
    public bool Destroyed() => currentHealth < 1;

    /// <summary>Takes it into the hand. Shots pass through it there.</summary>
    public void Create(ZombieBase attacker, int health)
    {
        KillMotions();
        GetComponent<RigidBody>()?.IsKinematic = true;
        (model, this.health, currentHealth) = ((ZombieModel)attacker.zombieConfig.zombieType, health, health);
        (cankill, reach, thrower) = (false, false, attacker);
        LetShotsMeetIt(false);
        SceneObject.SetActiveWithChildren(true);
        localPos ??= obThrow?.Transform.LocalPosition;
    }

    public void ZombieThrow(Vector3 fromPoint, Vector3 toPoint)
    {
        LetShotsMeetIt(true);
        cankill = true;
        Transform.SetParent(Game.zombilePool.OrNull()?.Transform);
        Transform.Position = fromPoint;
        float pace = speed * (Transform.LocalScale.X >= Huge ? 2 : 1), distance = Vector3.Distance(fromPoint, toPoint);
        float time = pace > 0 ? Math.Max(distance / pace, LeastFlight) : 0;
        SoundManager.instance.ZombieThrow(model, fromPoint);
        travel = Tween.Move(Transform, toPoint, time).With(Ease.Linear).Then(ReachPlayer);
        if (obThrow.OrNull() is { } seen)
        {
            Rise(seen.Transform, fromPoint, toPoint, time);
            spin = Tween.Value(0, 360, time, angle => seen.Transform.LocalEulerAngles = new Vector3(0, angle, 0)).With(Ease.Linear).EndWith(this);
        }
        Game.zombilePool.OrNull()?.CacheActiveColliders();
    }

    void Rise(Transform seen, Vector3 from, Vector3 to, float time)
    {
        float up = 0.25f * time, still = up, height = amountY;
        if (type != ObjectThrowType.Stone)
        {
            (up, still) = (0.2f * time, 0);
            if (from.Y - to.Y < FromAbove)
            {
                up = 0.35f * time;
                height += to.Y - from.Y + 0.1f * Vector2.Distance(new Vector2(from.X, from.Z), new Vector2(to.X, to.Z));
            }
        }
        float down = time - up - still, end = to.Y - amouttYDown;
        rise = Tween.Value(0, height, up, above => SetHeight(seen, from.Y + above)).With(Ease.Linear).EndWith(this).Then(Fall);

        void Fall()
        {
            float? top = null;                      // as high as it is when it has flown level for long enough
            fall = Tween.Value(0, 1, down, share => SetHeight(seen, float.Lerp(top ??= seen.Position.Y, end, share)))
                .With(Ease.CubicIn).After(still).EndWith(this);
        }
    }

    static void SetHeight(Transform seen, float height) => seen.Position = seen.Position with { Y = height };

    protected override void OnFrame()
    {
        float pace = speedTweener * (thrower.OrNull()?.Slowness ?? 1);
        foreach (var motion in (ReadOnlySpan<Tween?>)[travel, rise, fall, spin])
            motion?.TimeScale = pace;
    }

    void ReachPlayer()
    {
        reach = true;
        Game.player.OrNull()?.BeHit(damage, model, null);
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

    /// <summary>Breaks it when it is in the air.</summary>
    public void OBDead()
    {
        if (cankill)
            DeadImmediate();
    }

    /// <summary>Breaks it: to be seen when the player has done it, and not when it has hit him.</summary>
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
        if (obThrow.OrNull() is { } seen && localPos is { } place)
            (seen.Transform.LocalPosition, seen.Transform.LocalRotation) = (place, Quaternion.Identity);
        if (EffectPoolManager.instance.pool is { } pool && pool.IsSpawned(SceneObject))
            pool.Despawn(SceneObject);
        Game.zombilePool.OrNull()?.CacheActiveColliders();
    }

    /// <summary>Lets the thing fall out of the hand.</summary>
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
        foreach (var motion in (ReadOnlySpan<Tween?>)[travel, rise, fall, spin])
            motion?.Kill();
        (travel, rise, fall, spin) = (null, null, null, null);
    }
}
