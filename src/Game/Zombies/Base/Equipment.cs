using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A hat or another piece that a zombie wears. It takes hits in the body's place until it breaks and falls.</summary>
public class Equipment : Component
{
    const float LiesSeconds = 2, DroppedSeconds = 4;

    /// <summary>Metres a second at which a shot carries it off, and lifts it.</summary>
    const float Push = 4, Lift = 2;

    /// <summary>Radians a second at which it tips over the way it flies.</summary>
    const float Tumbling = 3;

    // Set by the piece's template; a row of the table takes their place.
    public int damage, curHP, attackSpeed, moveSpeed;

    /// <summary>The volume with which it falls; off while it is worn.</summary>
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
        bool isWhole = curHP >= 1;
        curHP -= dame;
        if (curHP >= 1 || !isWhole)
            return;
        OnDestroyed?.Invoke(SceneObject);
        Transform.SetParent(null);
        OnBeHit();
        SceneObject.Destroy(after: LiesSeconds);
        StartRoutine(DropPart.FadeAfter(SceneObject, LiesSeconds));
    }

    /// <summary>A shot has hit the piece: it flies off.</summary>
    public virtual void OnBeHit() => Fall(AwayFromPlayer(Push, Lift));

    public virtual void PlayShieldAnimation(ShieldAnimation anim, float speed) { }

    /// <summary>Breaks the piece at once.</summary>
    public new void Destroy() => BeHit(curHP);

    /// <summary>Lets the piece fall, whole.</summary>
    /// <param name="force">Something struck it off.</param>
    public virtual void DropAndDeactive(bool force)
    {
        Transform.SetParent(null);
        Fall(force ? AwayFromPlayer(Push, Lift) : Vector3.Zero);
        StartRoutine(WaitForDeactive(DroppedSeconds));
    }

    /// <summary>The way that a shot carries it, as fast from near by as from afar.</summary>
    protected Vector3 AwayFromPlayer(float push, float lift)
    {
        var way = (Transform.Position - (Game.player.OrNull()?.Transform.Position ?? Vector3.Zero)) with { Y = 0 };
        return way * (push / MathF.Max(way.Length(), 0.01f)) + new Vector3(0, lift, 0);
    }

    protected void Fall(Vector3 velocity)
    {
        rigidCollider?.Enabled = true;
        var body = SceneObject.GetOrAddComponent<RigidBody>();
        body.Velocity = velocity;
        if (velocity is not { X: 0, Z: 0 })
            body.AngularVelocity = Vector3.Normalize(new Vector3(velocity.Z, 0, -velocity.X)) * Tumbling;
    }

    IEnumerator<Wait> WaitForDeactive(float seconds)
    {
        yield return Wait.Seconds(seconds);
        SceneObject.SetActive(false);
    }
}
