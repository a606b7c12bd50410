using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Finds the parts that a shot hits. This already counts a headshot, whatever the shot does afterwards.
public abstract partial class ZombieBase
{
    [Runtime] public ZombiePartDetectOnHit? headPart, bodyPart;

    /// <summary>All its hit boxes.</summary>
    [Runtime] public FastCollider[] fastColliders = [];
    public FastCollider? headCollider;

    /// <summary>Whether the last shot that was tested went through the head.</summary>
    [Runtime] public bool isHeadshot;

    /// <summary>
    /// Adds the impacts of a shot on shield, hat, head and body. The penetration limit counts for the whole shot. Equipment
    /// stops a shot that does not pierce armour.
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
        penetrateCount = Math.Min(penetrateCount + CountPenetrated(bulletHits, penetrateCount, impacts, isArmorPiercing), penetrateLimit);
        if (bulletHits.Count > penetrateCount)
            bulletHits.RemoveRange(penetrateCount, bulletHits.Count - penetrateCount);
        return shieldHit || headHit || bodyHit;
    }

    static int CountPenetrated(List<BulletHit> hits, int from, int impacts, bool isArmorPiercing)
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
        isHeadshot = headCollider != null && IntersectsShot(headCollider!, fromPoint, toPoint, radius, out point, out distance)
            && (isArmorPiercing || FindFirstOnLine(fromPoint, toPoint) is not { } first || first == headCollider);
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
        if (!FindHitPart(fromPoint, toPoint, radius, out var part, out var point, out float distance))
            return false;
        if (isHeadshot && part == headCollider && !isArmorPiercing)
            return true;                            // already listed: counted twice, it would use up the shot before it reaches others behind
        QUtil.AddBulletHit(new BulletHit(part.Transform, point, distance), ref bulletHits);
        localPenetrate++;
        return true;
    }

    /// <summary>
    /// Whether a shot hits any part. Snapping heads, wings and climbing bodies can be
    /// outside the collider in the physics engine.
    /// </summary>
    public bool IsOnLine(Vector3 fromPoint, Vector3 toPoint, float radius, out RayHit hit)
    {
        hit = default;
        if (OwnCollider is not { Enabled: true } collider || !FindHitPart(fromPoint, toPoint, radius, out _, out var point, out float distance))
            return false;
        hit = new RayHit(collider, point, Vector3.Zero, distance);
        return true;
    }

    /// <summary>
    /// Finds the nearest part on the exact line of a shot. If there is none, a thick
    /// shot hits the first part that it touches.
    /// </summary>
    bool FindHitPart(Vector3 fromPoint, Vector3 toPoint, float radius, [NotNullWhen(true)] out FastCollider? part, out Vector3 point, out float distance)
    {
        part = FindFirstOnLine(fromPoint, toPoint);
        if (part != null)
            return IntersectsShot(part, fromPoint, toPoint, radius, out point, out distance);
        foreach (var collider in fastColliders)
            if (collider != null && IntersectsShot(part = collider, fromPoint, toPoint, radius, out point, out distance))
                return true;
        (part, point, distance) = (null, default, 0);
        return false;
    }

    FastCollider? FindFirstOnLine(Vector3 fromPoint, Vector3 toPoint)
    {
        FastCollider? first = null;
        float nearest = float.MaxValue;
        foreach (var collider in fastColliders)
            if (collider != null && IntersectsShot(collider, fromPoint, toPoint, radius: 0, out _, out float distance) && distance < nearest)
                (first, nearest) = (collider, distance);
        return first;
    }

    /// <summary>
    /// Tests a shot against a hit box. The point lies on the axis of the hit box for thick shots,
    /// and on the line of the shot for thin ones.
    /// </summary>
    internal static bool IntersectsShot(FastCollider collider, Vector3 fromPoint, Vector3 toPoint, float radius, out Vector3 point, out float distance)
    {
        bool isHit = radius > 0
            ? collider.IsCylindricalIntersect(fromPoint, toPoint, radius, out _, out point)
            : collider.IsLineSegmentIntersect(fromPoint, toPoint, out point);
        distance = Vector3.Distance(fromPoint, point);
        return isHit;
    }
}
