using System.Numerics;

namespace Morvane.Engine;

/// <summary>Two colliders that touch, from the step in which they first touch to the one in which they separate.</summary>
sealed class Contact(Collider one, Collider other, bool isSolid)
{
    readonly int oneEnableCount = one.EnableCount, otherEnableCount = other.EnableCount;
    bool hasStarted;

    public Collider First { get; } = one;
    public Collider Second { get; } = other;

    public Vector3 Point;

    /// <summary>Number of the last physics step in which the colliders were found to touch.</summary>
    public int LastStep;

    public bool HasEnded;

    /// <summary>Whether this contact continues. A collider that was disabled or became a trigger starts a new one.</summary>
    public bool IsSameContact(Collider one, Collider other, bool solid) =>
        oneEnableCount == one.EnableCount && otherEnableCount == other.EnableCount && isSolid == solid;

    /// <summary>Whether both colliders are still active and have not moved, in which case the pair was not checked.</summary>
    public bool IsUnchanged(ReadOnlySpan<Bounds> all) => IsUnchanged(First, oneEnableCount, all) && IsUnchanged(Second, otherEnableCount, all);

    static bool IsUnchanged(Collider collider, int enableCount, ReadOnlySpan<Bounds> all) =>
        collider.Index >= 0 && collider.EnableCount == enableCount && !all[collider.Index].IsMoving;

    /// <summary>Calls the callbacks for this step. The end is only reported if the start was.</summary>
    public void Notify()
    {
        if (First.IsDestroyed || Second.IsDestroyed || (HasEnded ? !hasStarted : !First.IsActive || !Second.IsActive))
            return;
        var callback = (isSolid, HasEnded, hasStarted) switch
        {
            (true, true, _) => Callbacks.CollisionEnded,
            (true, _, false) => Callbacks.CollisionBegan,
            (false, true, _) => Callbacks.TriggerLeft,
            (false, _, false) => Callbacks.TriggerEntered,
            (false, _, true) => Callbacks.TriggerStayed,
            _ => Callbacks.None,
        };
        hasStarted = true;
        Notify(First, Second, callback);
        Notify(Second, First, callback);
    }

    void Notify(Collider listener, Collider otherCollider, Callbacks callback)
    {
        var body = listener.Body;
        Notify(listener.SceneObject, otherCollider, callback);
        if (body is not null && !ReferenceEquals(body.SceneObject, listener.SceneObject))
            Notify(body.SceneObject, otherCollider, callback);
    }

    void Notify(SceneObject listener, Collider otherCollider, Callbacks callback)
    {
        if ((listener.Callbacks & callback) == 0)
            return;
        for (int i = 0; i < listener.Components.Count; i++)
        {
            var component = listener.Components[i];
            if ((component.Callbacks.Overridden & callback) == 0 || !component.IsActive || otherCollider.IsDestroyed)
                continue;
            try
            {
                switch (callback)
                {
                    case Callbacks.TriggerEntered: component.OnTriggerEntered(otherCollider); break;
                    case Callbacks.TriggerStayed: component.OnTriggerStayed(otherCollider); break;
                    case Callbacks.TriggerLeft: component.OnTriggerLeft(otherCollider); break;
                    case Callbacks.CollisionBegan: component.OnCollisionBegan(new Collision(otherCollider, Point)); break;
                    case Callbacks.CollisionEnded: component.OnCollisionEnded(new Collision(otherCollider, Point)); break;
                }
            }
            catch (Exception error)
            {
                Log.Error(component, error);
            }
        }
    }
}
