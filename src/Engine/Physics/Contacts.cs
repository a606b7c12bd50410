using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Finds the colliders that touch after each physics step, and calls the callbacks. At least one of the two must
/// have a body or have moved since the last step.
/// </summary>
sealed class Contacts
{
    /// <summary>Metres within which solid colliders count as touching: bodies at rest keep a gap of some millimetres.</summary>
    const float Gap = 0.02f;

    readonly List<Contact> contacts = [];
    readonly Dictionary<(Collider, Collider), Contact> contactsByPair = [];
    int step;

    public void Step(ColliderList colliders)
    {
        step++;
        colliders.Refresh();
        colliders.Sort();
        var all = colliders.All;
        foreach (ref var bounds in all)
            bounds.UpdateIsMoving();
        for (int i = 0; i < all.Length; i++)
            for (int j = i + 1; j < all.Length && all[j].Low.X <= all[i].High.X + Gap; j++)
                if ((all[i].IsMoving || all[j].IsMoving) && all[i].IsNear(all[j], Gap) && CanTouch(all[i], all[j]))
                    AddContact(all[i].Collider, all[j].Collider);
        for (int i = 0; i < contacts.Count; i++)
            contacts[i].HasEnded = contacts[i].LastStep != step && !contacts[i].IsUnchanged(all);
        Notify();
    }

    /// <summary>Whether two colliders near each other can touch, and any component has a callback for it.</summary>
    static bool CanTouch(in Bounds one, in Bounds other)
    {
        var required = one.Collider.IsTrigger || other.Collider.IsTrigger ? Callbacks.AnyTrigger : Callbacks.AnyCollision;
        return ((one.Callbacks | other.Callbacks) & required) != 0
            && Layers.ShouldCollide(one.Collider.SceneObject.Layer, other.Collider.SceneObject.Layer)
            && !RigidBody.AreLinked(one.Body, other.Body);
    }

    void AddContact(Collider one, Collider other)
    {
        if (one.CreationNumber > other.CreationNumber)
            (one, other) = (other, one);            // the older one first, because the order in the list changes
        bool isSolid = !one.IsTrigger && !other.IsTrigger;
        var point = Vector3.Zero;
        if (isSolid ? !one.Touches(other, Gap, out point) : !one.Overlaps(other))
            return;
        if (!contactsByPair.TryGetValue((one, other), out var contact) || !contact.IsSameContact(one, other, isSolid))
        {
            contact = new Contact(one, other, isSolid);
            contacts.Add(contact);
            contactsByPair[(one, other)] = contact;
        }
        (contact.Point, contact.LastStep) = (point, step);
    }

    void Notify()
    {
        // Callbacks may disable, move or destroy anything. None of this changes the list before the next step.
        foreach (var contact in contacts)
            contact.Notify();
        int kept = 0;
        for (int i = 0; i < contacts.Count; i++)
            if (!contacts[i].HasEnded)
                contacts[kept++] = contacts[i];
            else if (contactsByPair.GetValueOrDefault((contacts[i].First, contacts[i].Second)) == contacts[i])
                contactsByPair.Remove((contacts[i].First, contacts[i].Second));
        contacts.RemoveRange(kept, contacts.Count - kept);
    }
}
