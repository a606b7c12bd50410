using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The self-aiming gun. It locks on to the nearest targets within its cone, marks them, and fires homing
/// shots, which do their damage on arrival.
/// </summary>
public sealed partial class MainUIEvent
{
    const float SearchEvery = 0.1f, SearchFrom = 2;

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
    readonly List<FastCollider> headParts = [];
    float myTime;

    void UpdateAutoAim()
    {
        if (Gun?.Kind != GunType.AutoAim || !Game.isGameStarted)
            return;
        myTime += Clock.Delta;
        if (myTime >= SearchEvery)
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
        var (eye, way) = (camera.Transform, player.Transform.Forward);
        var from = eye.Position + way * SearchFrom;
        GatherCandidates();
        var points = new List<Vector3>();
        var met = new List<FastCollider>();
        if (!QUtil.GetColForGun(from, from + way * lenghtTest, [.. headParts], gun.radius_Cast, ref points, ref met))
        {
            VisibleAllTarget();
            return;
        }
        for (int i = listTarget.Count - 1; i >= 0; i--)
            if (listTarget[i] == null)
                listTarget.RemoveAt(i);
            else if (listTarget[i].GetComponent<ZombiePartDetectOnHit>() is { } part && (IsGone(part) || !met.Contains(listTarget[i])))
                Release(listTarget[i]);
        ChooseWithinCone(met, eye, gun.angle);
        while (listTarget.Count < gun.bulletCount && FindNearest() is { } next)
            Lock(next);
    }

    /// <summary>Collects possible targets: the bodies of zombies, breakable objects, and objects thrown at the player.</summary>
    void GatherCandidates()
    {
        headParts.Clear();
        foreach (var zombie in Game.zombilePool.OrNull()?.zombiesSpawned ?? [])
            if (!zombie.isDeadAlready && zombie.IsActive && zombie.bodyPart.OrNull()?.fastCollider is { } body)
                headParts.Add(body);
        foreach (var thing in QEnvironment.IsInstanceValid() ? QEnvironment.instance.environmentPool.OrNull()?.Spawned ?? [] : [])
            if (thing.GetComponentInChildren<FastCollider>() is { } volume)
                headParts.Add(volume);
        if (Game.zombilePool.OrNull() is not { } pool)
            return;
        foreach (var child in pool.Transform)
            if (child.GetComponent<OBThrowByZombie>() is { cankill: true, obThrow: { } seen } && seen.GetComponent<FastCollider>() is { } volume)
                headParts.Add(volume);
    }

    static bool IsGone(ZombiePartDetectOnHit part) =>
        part.zombieRoot.OrNull()?.GetComponent<ZombieBase>() is { } zombie && zombie.isDead()
        || ThrownObjectOf(part) is { cankill: false }
        || part.GetComponent<ControlDynamicObject>() is { } thing && thing.Destroyed();

    void Release(FastCollider target)
    {
        foreach (var marker in autoTargetCrosshair)
            marker.DisableTarget(target);
        listTarget.Remove(target);
    }

    void ChooseWithinCone(List<FastCollider> met, Transform eye, float cone)
    {
        dicIndexDistance.Clear();
        foreach (var volume in met)
        {
            if (volume.GetComponent<ZombiePartDetectOnHit>() is not { part: ZombiePart.BodyUpper or ZombiePart.Enviroment or ZombiePart.Stone } part || IsGone(part))
                continue;
            var way = part.Transform.Position - eye.Position;
            if (Angles.Between(eye.Forward, way) <= cone)
                dicIndexDistance.Add((volume, way.Length()));
            else if (listTarget.Contains(volume))
                Release(volume);
        }
    }

    /// <summary>Returns the nearest candidate that is not locked yet; of equally near ones the last.</summary>
    FastCollider? FindNearest()
    {
        FastCollider? nearest = null;
        float least = float.MaxValue;
        foreach (var (target, distance) in dicIndexDistance)
            if (distance <= least && !listTarget.Contains(target))
                (nearest, least) = (target, distance);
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

    /// <summary>Fires at each locked target in turn, until the gun's number of shots is reached.</summary>
    public void FireDoneAutoAim(Vector3 fromPoint, Vector3 toPoint, in HitInfo shot)
    {
        Player!.lastAct = LastAction.FireAIM;
        for (int i = listTarget.Count - 1; i >= 0; i--)         // a target may have been killed since the last search
            if (listTarget[i].OrNull()?.GetComponent<ZombiePartDetectOnHit>() is { } locked && IsGone(locked))
                Release(listTarget[i]);
        var aside = RandomPoint(fromPoint, toPoint, gunConfigCur!.angle);
        if (listTarget.Count == 0)
            BulletFreeHit(fromPoint, aside - fromPoint, GunType.AutoAim, gunConfigCur.trailSize, 0);
        var volley = new Volley();
        for (int sent = 0; listTarget.Count > 0 && sent < gunConfigCur.bulletCount; sent += listTarget.Count)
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
        foreach (var volume in zombie.fastColliders)
            if (volume.OrNull()?.GetComponent<ZombiePartDetectOnHit>() is { } part && part != zombie.headPart)
                others.Add(part);
        return others.Count > 0 ? others[RandomSource.Engine.Next(0, others.Count)] : zombie.headPart ?? locked;
    }

    /// <summary>Marks a zombie of the first wave in the fight at home. An existing marker is reused.</summary>
    public void AddTargetCrosshair(int uuid, FastCollider fc)
    {
        if (zombieListWithTargetCrosshair.TryGetValue(uuid, out var known))
        {
            known.SetTarget(fc, 0);
            return;
        }
        if (targetCrosshairTemplate == null || targetCrosshairTemplate.Copy(targetCrosshairParent.OrNull()?.Transform) is not { } copy)
            return;
        copy.SetActive(true);
        if (copy.GetComponent<AutoTargetCrosshair>() is not { } marker)
            return;
        marker.SetTarget(fc, 0);
        zombieListWithTargetCrosshair[uuid] = marker;
    }
}
