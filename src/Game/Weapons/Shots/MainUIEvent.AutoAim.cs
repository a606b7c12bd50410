using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The self-aiming gun. It locks on to the nearest targets within its cone, marks them, and fires homing shots, which do
// their damage on arrival.
public sealed partial class MainUIEvent
{
    const float SearchInterval = 0.1f, SearchStartDistance = 2;

    public List<AutoTargetCrosshair> autoTargetCrosshair = [];

    /// <summary>Template of the markers in the fight at home, and the parent of its copies.</summary>
    public SceneObject? targetCrosshairTemplate, targetCrosshairParent;

    /// <summary>Chance of a hit on the head: in percent for homing shots, from 0 to 1 for flames.</summary>
    public float percentAutoAimHitHead, percentFlameHitHead;

    /// <summary>Locked targets, in the order in which they were locked.</summary>
    [Runtime] public List<FastCollider> listTarget = [];

    /// <summary>Markers of the fight at home, by <see cref="ZombieBase.uuid"/>.</summary>
    [Runtime] public Dictionary<int, AutoTargetCrosshair> zombieListWithTargetCrosshair = [];

    /// <summary>Candidates of the current search, with their distance from the camera.</summary>
    readonly List<(FastCollider Target, float Distance)> dicIndexDistance = [];

    /// <summary>Colliders of everything that the search may find: bodies, objects, and thrown objects.</summary>
    readonly List<FastCollider> headParts = [];

    /// <summary>Seconds since the last search.</summary>
    float myTime;

    void UpdateAutoAim()
    {
        if (Gun?.Kind != GunType.AutoAim || !Game.isGameStarted)
            return;
        myTime += Clock.Delta;
        if (myTime >= SearchInterval)
        {
            myTime = 0;
            SearchTargets();
        }
        foreach (var marker in autoTargetCrosshair)
            marker.UpdateTargetPosition();
    }

    void SearchTargets()
    {
        if (Player is not { mainCamera: { } camera } player || gunConfigCur is not { } gun)
            return;
        var (cameraTransform, direction) = (camera.Transform, player.Transform.Forward);
        var origin = cameraTransform.Position + direction * SearchStartDistance;
        CollectCandidates();
        var points = new List<Vector3>();
        var colliders = new List<FastCollider>();
        if (!QUtil.GetColForGun(origin, origin + direction * lenghtTest, [.. headParts], gun.radius_Cast, ref points, ref colliders))
        {
            VisibleAllTarget();
            return;
        }
        for (int i = listTarget.Count - 1; i >= 0; i--)
            if (listTarget[i] == null)
                listTarget.RemoveAt(i);
            else if (listTarget[i].GetComponent<ZombiePartDetectOnHit>() is { } part && (IsInvalidTarget(part) || !colliders.Contains(listTarget[i])))
                Unlock(listTarget[i]);
        FilterByCone(colliders, cameraTransform, gun.angle);
        while (listTarget.Count < gun.bulletCount && FindNearest() is { } next)
            Lock(next);
    }

    /// <summary>Collects possible targets: the bodies of zombies, breakable objects, and objects thrown at the player.</summary>
    void CollectCandidates()
    {
        headParts.Clear();
        foreach (var zombie in Game.zombilePool.OrNull()?.zombiesSpawned ?? [])
            if (!zombie.isDeadAlready && zombie.IsActive && zombie.bodyPart.OrNull()?.fastCollider is { } body)
                headParts.Add(body);
        foreach (var item in QEnvironment.IsInstanceValid() ? QEnvironment.instance.environmentPool.OrNull()?.Spawned ?? [] : [])
            if (item.GetComponentInChildren<FastCollider>() is { } collider)
                headParts.Add(collider);
        if (Game.zombilePool.OrNull() is not { } pool)
            return;
        foreach (var child in pool.Transform)
            if (child.GetComponent<OBThrowByZombie>() is { cankill: true, obThrow: { } thrown } && thrown.GetComponent<FastCollider>() is { } collider)
                headParts.Add(collider);
    }

    static bool IsInvalidTarget(ZombiePartDetectOnHit part) =>
        part.zombieRoot.OrNull()?.GetComponent<ZombieBase>() is { } zombie && zombie.isDead()
        || FindThrownObject(part) is { cankill: false }
        || part.GetComponent<ControlDynamicObject>() is { } dynamicObject && dynamicObject.Destroyed();

    void Unlock(FastCollider target)
    {
        foreach (var marker in autoTargetCrosshair)
            marker.DisableTarget(target);
        listTarget.Remove(target);
    }

    void FilterByCone(List<FastCollider> colliders, Transform cameraTransform, float maxAngle)
    {
        dicIndexDistance.Clear();
        foreach (var collider in colliders)
        {
            if (collider.GetComponent<ZombiePartDetectOnHit>() is not { part: ZombiePart.BodyUpper or ZombiePart.Enviroment or ZombiePart.Stone } part
                || IsInvalidTarget(part))
                continue;
            var offset = part.Transform.Position - cameraTransform.Position;
            if (Angles.Between(cameraTransform.Forward, offset) <= maxAngle)
                dicIndexDistance.Add((collider, offset.Length()));
            else if (listTarget.Contains(collider))
                Unlock(collider);
        }
    }

    /// <summary>Returns the nearest candidate that is not locked yet; of equally near ones the last.</summary>
    FastCollider? FindNearest()
    {
        FastCollider? nearest = null;
        float minDistance = float.MaxValue;
        foreach (var (target, distance) in dicIndexDistance)
            if (distance <= minDistance && !listTarget.Contains(target))
                (nearest, minDistance) = (target, distance);
        return nearest;
    }

    void Lock(FastCollider target)
    {
        listTarget.Add(target);
        autoTargetCrosshair.Find(marker => marker.isFree())?.SetTarget(target, listTarget.Count - 1);
    }

    /// <summary>Releases all targets and hides their markers.</summary>
    public void VisibleAllTarget()
    {
        listTarget.Clear();
        foreach (var marker in autoTargetCrosshair)
            marker.Free();
    }

    /// <summary>Fires one shot at each locked target, and repeats this until the gun's number of shots is reached or exceeded.</summary>
    public void FireDoneAutoAim(Vector3 fromPoint, Vector3 toPoint, in HitInfo shot)
    {
        Player!.lastAct = LastAction.FireAIM;
        for (int i = listTarget.Count - 1; i >= 0; i--)         // a target may have been killed since the last search
            if (listTarget[i].OrNull()?.GetComponent<ZombiePartDetectOnHit>() is { } locked && IsInvalidTarget(locked))
                Unlock(listTarget[i]);
        var missPoint = RandomPoint(fromPoint, toPoint, gunConfigCur!.angle);
        if (listTarget.Count == 0)
            BulletFreeHit(fromPoint, missPoint - fromPoint, GunType.AutoAim, gunConfigCur.trailSize, order: 0);
        var volley = new Volley();
        for (int firedShots = 0; listTarget.Count > 0 && firedShots < gunConfigCur.bulletCount; firedShots += listTarget.Count)
            foreach (var target in listTarget)
                if (target.OrNull()?.GetComponent<ZombiePartDetectOnHit>() is { } part)
                {
                    var chosen = ChoosePart(part);
                    Gun!.AutoAimEffectMove(chosen, chosen.Transform.Position, shot with { Volley = volley });
                }
    }

    /// <summary>
    /// Picks the head with its own chance, otherwise any other part. Zombies without other parts are hit in the head.
    /// </summary>
    ZombiePartDetectOnHit ChoosePart(ZombiePartDetectOnHit locked)
    {
        if (locked.part == ZombiePart.Stone || locked.zombieRoot.OrNull()?.GetComponent<ZombieBase>() is not { } zombie)
            return locked;
        if (zombie.headPart != null && percentAutoAimHitHead > RandomSource.Engine.Next(0, 100))
            return zombie.headPart;
        var others = new List<ZombiePartDetectOnHit>();
        foreach (var collider in zombie.fastColliders)
            if (collider.OrNull()?.GetComponent<ZombiePartDetectOnHit>() is { } part && part != zombie.headPart)
                others.Add(part);
        return others.Count > 0 ? others[RandomSource.Engine.Next(0, others.Count)] : zombie.headPart ?? locked;
    }

    /// <summary>Marks a zombie of the first wave in the fight at home. An existing marker is reused.</summary>
    public void AddTargetCrosshair(int uuid, FastCollider fc)
    {
        if (zombieListWithTargetCrosshair.TryGetValue(uuid, out var existing))
        {
            existing.SetTarget(fc, zOrder: 0);
            return;
        }
        if (targetCrosshairTemplate == null || targetCrosshairTemplate.Copy(targetCrosshairParent.OrNull()?.Transform) is not { } copy)
            return;
        copy.SetActive(true);
        if (copy.GetComponent<AutoTargetCrosshair>() is not { } marker)
            return;
        marker.SetTarget(fc, zOrder: 0);
        zombieListWithTargetCrosshair[uuid] = marker;
    }
}
