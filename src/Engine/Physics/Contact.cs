using System.Numerics;

namespace Morvane.Engine;

/// <summary>Two colliders that touch, from the step in which they first touch to the one in which they separate.</summary>
sealed class Contact(Collider one, Collider other, bool isSolid)
{
    readonly int oneLife = one.Life, otherLife = other.Life;
    bool hasBegun;

    public Collider One { get; } = one;
    public Collider Other { get; } = other;

    public Vector3 Point;
    public int SeenIn;
    public bool IsOver;

    /// <summary>Whether this contact continues. A collider that was disabled or became a trigger starts a new one.</summary>
    public bool IsSameContact(Collider one, Collider other, bool solid) =>
        oneLife == one.Life && otherLife == other.Life && isSolid == solid;

    /// <summary>Whether both colliders are still active and have not moved, in which case the pair was not checked.</summary>
    public bool IsUnchanged(ReadOnlySpan<Bounds> all) => IsUnchanged(One, oneLife, all) && IsUnchanged(Other, otherLife, all);

    static bool IsUnchanged(Collider collider, int life, ReadOnlySpan<Bounds> all) =>
        collider.Index >= 0 && collider.Life == life && !all[collider.Index].Moves;

    public void Notify()
    {
        if (One.IsDestroyed || Other.IsDestroyed || (IsOver ? !hasBegun : !One.IsActive || !Other.IsActive))
            return;
        var news = (isSolid, IsOver, hasBegun) switch
        {
            (true, true, _) => Callbacks.CollisionEnded,
            (true, _, false) => Callbacks.CollisionBegan,
            (false, true, _) => Callbacks.TriggerLeft,
            (false, _, false) => Callbacks.TriggerEntered,
            (false, _, true) => Callbacks.TriggerStayed,
            _ => Callbacks.None,
        };
        hasBegun = true;
        Notify(One, Other, news);
        Notify(Other, One, news);
    }

    void Notify(Collider listener, Collider partner, Callbacks news)
    {
        var body = listener.Body;
        Notify(listener.SceneObject, partner, news);
        if (body is not null && !ReferenceEquals(body.SceneObject, listener.SceneObject))
            Notify(body.SceneObject, partner, news);
    }

    void Notify(SceneObject listener, Collider partner, Callbacks news)
    {
        if ((listener.Callbacks & news) == 0)
            return;
        for (int i = 0; i < listener.Components.Count; i++)
        {
            var component = listener.Components[i];
            if ((component.Callbacks.Overridden & news) == 0 || !component.IsActive || partner.IsDestroyed)
                continue;
            try
            {
                switch (news)
                {
                    case Callbacks.TriggerEntered: component.OnTriggerEntered(partner); break;
                    case Callbacks.TriggerStayed: component.OnTriggerStayed(partner); break;
                    case Callbacks.TriggerLeft: component.OnTriggerLeft(partner); break;
                    case Callbacks.CollisionBegan: component.OnCollisionBegan(new Collision(partner, Point)); break;
                    case Callbacks.CollisionEnded: component.OnCollisionEnded(new Collision(partner, Point)); break;
                }
            }
            catch (Exception error)
            {
                Log.Error(component, error);
            }
        }
    }
}
