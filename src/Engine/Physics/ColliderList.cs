using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// All active colliders and their bounds, in one array. With a few hundred colliders, checking each is faster than updating
/// a tree for objects that move in every frame.
/// </summary>
sealed class ColliderList
{
    Bounds[] entries = new Bounds[64];

    public int Count { get; private set; }

    public Span<Bounds> All => entries.AsSpan(0, Count);

    public void Add(Collider collider)
    {
        if (Count == entries.Length)
            Array.Resize(ref entries, Count * 2);
        collider.Index = Count;
        entries[Count++] = new Bounds { Collider = collider };
    }

    public void Remove(Collider collider)
    {
        ref var slot = ref entries[collider.Index];
        slot = entries[--Count];
        slot.Collider.Index = collider.Index;
        entries[Count] = default;
        collider.Index = -1;
    }

    public bool FindNearest(in Sweep sweep, int mask, out RayHit hit)
    {
        hit = default;
        float nearest = sweep.Length;
        foreach (ref var entry in All)
            if (entry.MatchesMask(mask) && sweep.IntersectsBox(entry.Low, entry.High, sweep.Radius, nearest, out _)
                && entry.Collider.Intersects(sweep, out var found) && (hit.Collider is null || found.Distance < nearest))
                (hit, nearest) = (found, found.Distance);
        return hit.Collider is not null;
    }

    public bool FindAll(in Sweep sweep, int mask, List<RayHit> hits)
    {
        hits.Clear();
        foreach (ref var entry in All)
            if (entry.MatchesMask(mask) && sweep.IntersectsBox(entry.Low, entry.High, sweep.Radius, sweep.Length, out _)
                && entry.Collider.Intersects(sweep, out var hit))
                hits.Add(hit);
        hits.Sort(static (a, b) => a.Distance != b.Distance
            ? a.Distance.CompareTo(b.Distance)
            : a.Collider.CreationNumber.CompareTo(b.Collider.CreationNumber));
        return hits.Count > 0;
    }

    /// <summary>Updates the bounds of all colliders that have moved.</summary>
    public void Refresh()
    {
        foreach (ref var entry in All)
            entry.Refresh();
    }

    /// <summary>Sorts by the lowest x. An insertion sort, because objects move little between two steps.</summary>
    public void Sort()
    {
        for (int i = 1; i < Count; i++)
        {
            if (entries[i - 1].Low.X <= entries[i].Low.X)
                continue;
            var entry = entries[i];
            int index = i;
            for (; index > 0 && entries[index - 1].Low.X > entry.Low.X; index--)
            {
                entries[index] = entries[index - 1];
                entries[index].Collider.Index = index;
            }
            entries[index] = entry;
            entry.Collider.Index = index;
        }
    }
}
