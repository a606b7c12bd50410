using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// An arrow of the crossbow. Each frame it moves to the next point of the aiming line. It penetrates as many zombies as the
/// gun allows, and sticks in the last one or in whatever else it hits.
/// </summary>
public sealed partial class Arrow : Component, IFlyingShot
{
    /// <summary>Metres per unit of the arrow's local space, in which its model and collider are defined.</summary>
    public const float MetresPerUnit = 1 / 300f;

    /// <summary>
    /// The collider. Its front stays at the tip, its back reaches to where the last physics step tested for contacts.
    /// </summary>
    const float ColliderWidth = 50, ColliderLength = 135, ColliderCenter = 60;
    const string Bullseye = "Target_Bullseye";

    public float lifeTime = 5;
    public TrailRenderer? trail;

    [Runtime] public Vector3 fromPoint;
    [Runtime] public float currentTime;
    [Runtime] public int damage, hitcounter, kills;
    [Runtime] public bool isCrit, isHitCounted;
    HitInfo shot;

    /// <summary>The points of its path.</summary>
    [Runtime] public List<Vector3> pos = [];

    /// <summary>Index of the current point of the path.</summary>
    [Runtime] public int c;

    /// <summary>Metres flown since the last physics step. Not every frame has one.</summary>
    float untestedDistance;

    /// <summary>
    /// Contacts since the last frame, with their distance: one step may go through a zombie and into the wall behind.
    /// </summary>
    readonly List<(float Distance, Collider Collider, Vector3 Point)> contacts = [];

    int Limit => BattleScreen?.gunConfigCur?.penetrateLimit ?? 1;

    BoxCollider? HitBox => GetComponent<BoxCollider>();

    /// <summary>The path so far, at least its first segment, so that zombies right in front of the bow are hit.</summary>
    Vector3 Path => pos[Math.Max(c, 1)] - fromPoint;

    public static bool IsArrowEventMission() => Game.Mode.HasTargets;

    public void Init(Vector3 targetPoint, int shotDamage, bool isCritical, in HitInfo hitInfo)
    {
        (damage, isCrit, shot, currentTime) = (shotDamage, isCritical, hitInfo, lifeTime);
        hitcounter = kills = c = 0;
        isHitCounted = false;
        untestedDistance = 0;
        pos.Clear();
        contacts.Clear();
        if (Game.player.OrNull() is not { } player || player.gun.OrNull()?.directionLineForCrossbow.OrNull() is not { } line)
            return;
        fromPoint = line.Transform.Position;
        if (line.GetComponent<DirectionLine>() is { } aimingLine)
            foreach (var point in aimingLine.points)
                pos.Add((aimingLine.lines.OrNull()?.Transform ?? line.Transform).ToWorld(point));
        Transform.SetPose(fromPoint, player.Transform.Rotation);

        var gun = Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1);
        Transform.LocalScale = new Vector3(pos.Count > 0 ? MetresPerUnit * (gun?.arrowSize ?? 1) : 0);
        trail.OrNull()?.WidthFactor = (gun?.arrowTrailSize ?? 0) * 0.2f;
        trail.OrNull()?.Clear();
        StretchCollider(step: 0);
        HitBox?.Enabled = !IsArrowEventMission() && pos.Count > 0;
    }

    void StretchCollider(float step)
    {
        float length = Math.Max(step / MetresPerUnit, ColliderLength);
        if (HitBox is not { } hitBox)
            return;
        hitBox.Center = Vector3.UnitZ * (ColliderCenter - (length - ColliderLength) / 2);
        hitBox.Size = new Vector3(ColliderWidth, ColliderWidth, length);
    }

    protected override void OnPhysicsStep() => untestedDistance = 0;

    protected override void OnFrame()
    {
        contacts.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        foreach (var (_, collider, point) in contacts)
            Hit(collider, point);
        contacts.Clear();
        if (!SceneObject.ActiveSelf)
            return;
        if (c < pos.Count - 1)
        {
            var step = pos[c + 1] - pos[c];
            Transform.Position += step;
            Transform.Forward = step;
            if (IsArrowEventMission())
                FindTarget(pos[c + 1]);
            else
                StretchCollider(untestedDistance += step.Length());
            c++;
        }
        if (currentTime > 0 && c < pos.Count - 1)
            currentTime -= Clock.Delta;
        else
            End();
    }

    /// <summary>Targets are thin, so the ray covers the whole path so far.</summary>
    void FindTarget(Vector3 point)
    {
        var path = point - pos[0];
        if (Physics.Raycast(pos[0], path, out var hit, path.Length()))
            Hit(hit.Collider, hit.Point);
    }

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.GetComponent<ButcherColliderTrigger>() != null)
            return;                                 // the trigger volume with which the butcher runs others over is not solid
        var point = other.Raycast(fromPoint, Path, out var hit, Path.Length() * 2) ? hit.Point : Transform.Position;
        contacts.Add((Vector3.Distance(fromPoint, point), other, point));
    }

    void Hit(Collider collider, Vector3 point)
    {
        if (collider == null || hitcounter >= Limit || !SceneObject.ActiveSelf)     // an earlier hit may have destroyed this object or ended the flight
            return;
        if (collider.GetComponent<ZombieBase>() != null)
            HitZombie();
        else
            HitObject(collider, point);
    }

    void HitZombie()
    {
        if (BattleScreen is not { } screen)
            return;
        bool isLast = hitcounter == Limit - 1;
        int earlierHits = screen.listZBOBHitted.Count;
        screen.FireDoneArrow(fromPoint, fromPoint + 3 * Path, out bool isHit, GunType.Crossbow, shot, isLast ? Transform : null);
        if (!isHit)
            return;
        Battle.CountHitOnce(ref isHitCounted);
        kills += screen.listZBOBHitted.Count - earlierHits;          // the whole path is tested again, including the zombies that it hit before
        if (++hitcounter >= Limit)
            End();
    }

    void HitObject(Collider collider, Vector3 point)
    {
        if (Game.Mode.HasLimitedArrows && !collider.Name.StartsWith(Bullseye, StringComparison.Ordinal))
            Gameplay.ReportBullseye("GoodLuckNextTime");
        if (collider.GetComponent<TargetObject>() is { } target)
        {
            target.Behit(point);
            CreateArrowInEnv(SceneObject, collider, point, target.Transform, showEffect: false, new Vector3(MetresPerUnit), isZombie: false);
        }
        else if (collider.GetComponent<ControlDynamicObject>() is { } dynamicObject)
        {
            dynamicObject.BeHit(point, GunType.Lightning);
        }
        else if (collider.Transform.Parent.OrNull()?.GetComponent<OBThrowByZombie>() is { } thrown)
        {
            thrown.Behit(point, damage, isCrit);
        }
        else if (collider.GetComponent<ControlEffectObject>() is { effectType: not EffectType.None })
        {
            BattleScreen?.BulletFreeHit(fromPoint, Transform.Position - fromPoint, GunType.Crossbow, BattleScreen.gunConfigCur?.trailSize ?? 0, order: 0);
            CreateArrowInEnv(SceneObject, collider, point, parent: null, showEffect: true, new Vector3(MetresPerUnit), isZombie: false);
        }
        End();
    }

    void End()
    {
        CountKills();
        EffectPoolManager.instance.DeSpawnEff(Transform);
    }

    public void CountKills()
    {
        BattleScreen?.CheckMultiKill(kills);
        kills = 0;
    }

    /// <summary>Leaves an arrow stuck where this one has hit.</summary>
    /// <param name="isZombie">Arrows in anything else are tilted a little.</param>
    public static void CreateArrowInEnv(SceneObject arrow, Collider? collider, Vector3 hitPoint, Transform? parent, bool showEffect, Vector3 scale,
        bool isZombie)
    {
        if (Game.player.OrNull()?.gun.OrNull() is not { } gun || EffectPoolManager.instance.SpawnEff(gun.strEffectArrowInEnv, hitPoint) is not { } stuckArrow)
            return;
        if (parent != null)
            stuckArrow.Transform.SetParent(parent);
        var rotation = arrow.Transform.Rotation;
        if (!isZombie)
            rotation = new(AddRandomTilt(rotation.X), AddRandomTilt(rotation.Y), AddRandomTilt(rotation.Z), AddRandomTilt(rotation.W));
        stuckArrow.Transform.SetPose(hitPoint, rotation);
        stuckArrow.GetComponent<ArrowInEnv>()?.Init(showEffect, scale);
    }

    static float AddRandomTilt(float component) => component + RandomSource.Engine.Range(-0.05f, 0.05f);

    /// <summary>Returns all arrows that are stuck below an object, or anywhere, to their pool.</summary>
    public static void RemoveAllArrowInEnv(Transform? root, Transform? parentPool)
    {
        var arrows = root?.SceneObject.GetComponentsInChildren<ArrowInEnv>(includeInactive: true)
            ?? SceneObject.FindAll<ArrowInEnv>(includeInactive: true);
        foreach (var arrow in arrows)
        {
            if (!arrow.Name.StartsWith("Arrow", StringComparison.Ordinal))
                continue;
            if (parentPool != null)
                arrow.Transform.SetParent(parentPool);
            if (EffectPoolManager.instance.pool.OrNull()?.IsSpawned(arrow.SceneObject) == true)
                EffectPoolManager.instance.DeSpawnEff(arrow.Transform);
        }
    }
}
