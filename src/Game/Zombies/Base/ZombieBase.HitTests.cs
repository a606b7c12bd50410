using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Which of its parts a shot crosses. Finding out already counts as a head shot, whatever the shot does then.</summary>
public abstract partial class ZombieBase
{
    [Runtime] public ZombiePartDetectOnHit? headPart, bodyPart;

    /// <summary>Every hit volume below it.</summary>
    [Runtime] public FastCollider[] fastColliders = [];
    public FastCollider? headCollider;

    /// <summary>The latest shot that was tested went through its head.</summary>
    [Runtime] public bool isHeadshot;

    /// <summary>
    /// Adds the impacts of a shot on shield, hat, head and body. A shot goes through no more than its limit in all; a plain one
    /// stops in what is worn or carried.
    /// </summary>
    public bool IsBulletHit(Vector3 fromPoint, Vector3 toPoint, float radius, ref List<BulletHit> bulletHits, int penetrateLimit,
        bool isArmorPiercing, ref int penetrateCount)
    {
        if (penetrateCount >= penetrateLimit)
            return false;
        int impacts = 0;
        bool shieldHit = (zombieEquipment.OrNull()?.ShieldEquip.OrNull() as ShieldEquipment)?.IsBulletHit(fromPoint, toPoint, radius, ref bulletHits) == true;
        if (shieldHit)
            impacts = 1;
        bool headHit = CheckHeadShot(fromPoint, toPoint, radius, ref bulletHits, isArmorPiercing, ref impacts);
        bool bodyHit = CheckBodyShot(fromPoint, toPoint, radius, ref bulletHits, isArmorPiercing, ref impacts);
        penetrateCount = Math.Min(penetrateCount + CountPassed(bulletHits, penetrateCount, impacts, isArmorPiercing), penetrateLimit);
        if (bulletHits.Count > penetrateCount)
            bulletHits.RemoveRange(penetrateCount, bulletHits.Count - penetrateCount);
        return shieldHit || headHit || bodyHit;
    }

    static int CountPassed(List<BulletHit> hits, int from, int impacts, bool isArmorPiercing)
    {
        if (isArmorPiercing)
            return impacts;
        for (int i = 0; i < impacts && from + i < hits.Count; i++)
            if (hits[from + i].hitObject.SceneObject.Layer == (int)QLayer.Equipment)
                return i + 1;
        return impacts;
    }

    public bool CheckHeadShot(Vector3 fromPoint, Vector3 toPoint, float radius, ref List<BulletHit> bulletHits, bool isArmorPiercing,
        ref int localPenetrate)
    {
        var point = Vector3.Zero;
        float distance = 0;
        isHeadshot = headCollider != null && Crosses(headCollider!, fromPoint, toPoint, radius, out point, out distance)
            && (isArmorPiercing || FirstOnLine(fromPoint, toPoint) is not { } first || first == headCollider);
        if (!isHeadshot)
            return false;
        if (zombieEquipment is { hasHat: true, HatEquip: { } hat })
            Add(hat.rigidCollider.OrNull()?.Transform ?? hat.Transform, ref bulletHits, ref localPenetrate);
        Add(headCollider!.Transform, ref bulletHits, ref localPenetrate);
        Battle.ZBHeadShotAtOneShot.Add(this);
        return true;

        void Add(Transform hitObject, ref List<BulletHit> hits, ref int count)
        {
            QUtil.AddBulletHit(new BulletHit(hitObject, point, distance), ref hits);
            count++;
        }
    }

    public bool CheckBodyShot(Vector3 fromPoint, Vector3 toPoint, float radius, ref List<BulletHit> bulletHits, bool isArmorPiercing,
        ref int localPenetrate)
    {
        if (!Meets(fromPoint, toPoint, radius, out var part, out var point, out float distance))
            return false;
        if (isHeadshot && part == headCollider && !isArmorPiercing)
            return true;                            // it is on the list: counted twice, it would keep the shot from whoever stands behind
        QUtil.AddBulletHit(new BulletHit(part.Transform, point, distance), ref bulletHits);
        localPenetrate++;
        return true;
    }

    /// <summary>Whether a shot meets a part. Heads that snap, wings and climbers are at times outside the box by which the scene's physics knows it.</summary>
    public bool IsInTheWay(Vector3 fromPoint, Vector3 toPoint, float radius, out RayHit hit)
    {
        hit = default;
        if (OwnCollider is not { Enabled: true } box || !Meets(fromPoint, toPoint, radius, out _, out var point, out float distance))
            return false;
        hit = new RayHit(box, point, Vector3.Zero, distance);
        return true;
    }

    /// <summary>Finds the part that the player sees on the line of a shot; a thick one that only passes by takes the first that it touches.</summary>
    bool Meets(Vector3 fromPoint, Vector3 toPoint, float radius, [NotNullWhen(true)] out FastCollider? part, out Vector3 point, out float distance)
    {
        part = FirstOnLine(fromPoint, toPoint);
        if (part != null)
            return Crosses(part, fromPoint, toPoint, radius, out point, out distance);
        foreach (var collider in fastColliders)
            if (collider != null && Crosses(part = collider, fromPoint, toPoint, radius, out point, out distance))
                return true;
        (part, point, distance) = (null, default, 0);
        return false;
    }

    FastCollider? FirstOnLine(Vector3 fromPoint, Vector3 toPoint)
    {
        FastCollider? first = null;
        float nearest = float.MaxValue;
        foreach (var collider in fastColliders)
            if (collider != null && Crosses(collider, fromPoint, toPoint, 0, out _, out float distance) && distance < nearest)
                (first, nearest) = (collider, distance);
        return first;
    }

    /// <summary>Where a shot meets a volume: a thick one at the volume's axis, a thin one on its own line.</summary>
    internal static bool Crosses(FastCollider collider, Vector3 fromPoint, Vector3 toPoint, float radius, out Vector3 point, out float distance)
    {
        bool isHit = radius > 0
            ? collider.IsCylindricalIntersect(fromPoint, toPoint, radius, out _, out point)
            : collider.IsLineSegmentIntersect(fromPoint, toPoint, out point);
        distance = Vector3.Distance(fromPoint, point);
        return isHit;
    }
}
