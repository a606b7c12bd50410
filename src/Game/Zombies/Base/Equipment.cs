using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A hat or other equipment of a zombie. It absorbs hits until it breaks and falls off.</summary>
public class Equipment : Component
{
    /// <summary>Seconds until it is destroyed after it has broken, and until it is hidden after it was dropped undamaged.</summary>
    const float LifetimeSeconds = 2, DroppedSeconds = 4;

    /// <summary>Horizontal and vertical speed at which a shot knocks it off, in metres per second.</summary>
    const float Push = 4, Lift = 2;

    /// <summary>Spin in the direction of flight, in radians per second.</summary>
    const float Spin = 3;

    // Values of the template. The equipment's row in the table overrides them.
    public int damage, curHP, attackSpeed, moveSpeed;

    /// <summary>The collider for falling. It is disabled while the equipment is worn.</summary>
    public Collider? rigidCollider;

    [Runtime] public ushort equipId;
    [Runtime] public int totalHp;

    public event Action<SceneObject>? OnDestroyed;

    public void Init(ushort equipId)
    {
        this.equipId = equipId;
        if (Tables.configEquipment.GetEquipmentItem(equipId) is { } row)
            (curHP, totalHp, damage) = (row.Hp, row.Hp, row.Damage);
        rigidCollider?.Enabled = false;
    }

    public virtual void BeHit(int dame)
    {
        bool wasIntact = curHP >= 1;
        curHP -= dame;
        if (curHP >= 1 || !wasIntact)
            return;
        OnDestroyed?.Invoke(SceneObject);
        Transform.SetParent(null);
        OnBeHit();
        SceneObject.Destroy(after: LifetimeSeconds);
        StartRoutine(DropPart.FadeAfter(SceneObject, LifetimeSeconds));
    }

    /// <summary>Called when a shot has broken it: it flies off.</summary>
    public virtual void OnBeHit() => Fall(AwayFromPlayer(Push, Lift));

    public virtual void PlayShieldAnimation(ShieldAnimation anim, float speed) { }

    /// <summary>Breaks it at once.</summary>
    public new void Destroy() => BeHit(curHP);

    /// <summary>Drops it undamaged.</summary>
    /// <param name="force">Whether something has knocked it off.</param>
    public virtual void DropAndDeactive(bool force)
    {
        Transform.SetParent(null);
        Fall(force ? AwayFromPlayer(Push, Lift) : Vector3.Zero);
        StartRoutine(WaitForDeactive(DroppedSeconds));
    }

    /// <summary>The velocity away from the player, independent of the distance.</summary>
    protected Vector3 AwayFromPlayer(float push, float lift)
    {
        var offset = (Transform.Position - (Game.player.OrNull()?.Transform.Position ?? Vector3.Zero)) with { Y = 0 };
        return offset * (push / MathF.Max(offset.Length(), 0.01f)) + new Vector3(0, lift, 0);
    }

    protected void Fall(Vector3 velocity)
    {
        rigidCollider?.Enabled = true;
        var body = SceneObject.GetOrAddComponent<RigidBody>();
        body.Velocity = velocity;
        if (velocity is not { X: 0, Z: 0 })
            body.AngularVelocity = Vector3.Normalize(new Vector3(velocity.Z, 0, -velocity.X)) * Spin;
    }

    IEnumerator<Wait> WaitForDeactive(float seconds)
    {
        yield return Wait.Seconds(seconds);
        SceneObject.SetActive(false);
    }
}
