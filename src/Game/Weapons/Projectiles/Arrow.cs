using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// An arrow of the crossbow. It flies from point to point of the aiming line, one in each frame, through as many zombies as the gun
/// can, and stays in the last, or in what else it hits.
/// </summary>
public sealed partial class Arrow : Component, IFlyingShot
{
    /// <summary>Metres in one unit of the arrow's own measure, in which its model and its volume are given.</summary>
    public const float Measure = 1 / 300f;

    /// <summary>The volume: its front stays at the tip, its back reaches to where contacts were last looked for.</summary>
    const float VolumeWidth = 50, VolumeLength = 135, VolumeMiddle = 60;
    const string Bullseye = "Target_Bullseye";

    public float lifeTime = 5;
    public TrailRenderer? trail;

    [Runtime] public Vector3 fromPoint;
    [Runtime] public float currentTime;
    [Runtime] public int damage, hitcounter, kills;
    [Runtime] public bool isCrit, isHitCounted;
    Strike shot;

    /// <summary>The line that it flies along, and the point of it where it is.</summary>
    [Runtime] public List<Vector3> pos = [];
    [Runtime] public int c;

    /// <summary>Metres since the last physics step: there is not one in every frame.</summary>
    float untested;

    /// <summary>What it has met since the last frame, and how far away: one step may lead past somebody and to the wall behind him.</summary>
    readonly List<(float Distance, Collider Collider, Vector3 Point)> met = [];

    int Limit => BattleScreen?.gunConfigCur?.penetrateLimit ?? 1;

    BoxCollider? Volume => GetComponent<BoxCollider>();

    /// <summary>Its way until here. Whoever stands before the bow is met in front of the first step.</summary>
    Vector3 Way => pos[Math.Max(c, 1)] - fromPoint;

    public static bool IsArrowEventMission() => Game.Mode.HasTargets;

    public void Init(Vector3 des, int shotDamage, bool isCritical, in Strike ofGun)
    {
        (damage, isCrit, shot, currentTime) = (shotDamage, isCritical, ofGun, lifeTime);
        hitcounter = kills = c = 0;
        isHitCounted = false;
        untested = 0;
        pos.Clear();
        met.Clear();
        if (Game.player.OrNull() is not { } player || player.gun.OrNull()?.directionLineForCrossbow.OrNull() is not { } line)
            return;
        fromPoint = line.Transform.Position;
        if (line.GetComponent<DirectionLine>() is { } way)
            foreach (var point in way.points)
                pos.Add((way.lines.OrNull()?.Transform ?? line.Transform).ToWorld(point));
        Transform.SetPose(fromPoint, player.Transform.Rotation);

        var gun = Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1);
        Transform.LocalScale = new Vector3(pos.Count > 0 ? Measure * (gun?.arrowSize ?? 1) : 0);
        trail.OrNull()?.WidthFactor = (gun?.arrowTrailSize ?? 0) * 0.2f;
        trail.OrNull()?.Clear();
        Stretch(0);
        Volume?.Enabled = !IsArrowEventMission() && pos.Count > 0;
    }

    void Stretch(float step)
    {
        float length = Math.Max(step / Measure, VolumeLength);
        if (Volume is { } volume)
            (volume.Center, volume.Size) = (Vector3.UnitZ * (VolumeMiddle - (length - VolumeLength) / 2), new Vector3(VolumeWidth, VolumeWidth, length));
    }

    protected override void OnPhysicsStep() => untested = 0;

    protected override void OnFrame()
    {
        met.Sort(static (one, other) => one.Distance.CompareTo(other.Distance));
        foreach (var (_, collider, point) in met)
            Hit(collider, point);
        met.Clear();
        if (!SceneObject.ActiveSelf)
            return;
        if (c < pos.Count - 1)
        {
            var step = pos[c + 1] - pos[c];
            Transform.Position += step;
            Transform.Forward = step;
            if (IsArrowEventMission())
                LookForTarget(pos[c + 1]);
            else
                Stretch(untested += step.Length());
            c++;
        }
        if (currentTime > 0 && c < pos.Count - 1)
            currentTime -= Clock.Delta;
        else
            End();
    }

    /// <summary>Boards are looked for along the whole way: they are thin.</summary>
    void LookForTarget(Vector3 to)
    {
        var way = to - pos[0];
        if (Physics.Ray(pos[0], way, out var hit, way.Length()))
            Hit(hit.Collider, hit.Point);
    }

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.GetComponent<ButcherColliderTrigger>() != null)
            return;                                 // the room around him in which he runs others over is nothing to hit
        var point = other.Ray(fromPoint, Way, out var hit, Way.Length() * 2) ? hit.Point : Transform.Position;
        met.Add((Vector3.Distance(fromPoint, point), other, point));
    }

    void Hit(Collider collider, Vector3 point)
    {
        if (collider == null || hitcounter >= Limit || !SceneObject.ActiveSelf)     // the last hit may have blown it up
            return;
        if (collider.GetComponent<ZombieBase>() != null)
            HitZombie();
        else
            HitThing(collider, point);
    }

    void HitZombie()
    {
        if (BattleScreen is not { } screen)
            return;
        bool isLast = hitcounter == Limit - 1;
        int bodies = screen.listZBOBHitted.Count;
        screen.FireDoneArrow(fromPoint, fromPoint + 3 * Way, out bool isHit, GunType.Crossbow, shot, isLast ? Transform : null);
        if (!isHit)
            return;
        Battle.CountHitOnce(ref isHitCounted);
        kills += screen.listZBOBHitted.Count - bodies;          // the whole way is looked at again: whom it went through before is on it, too
        if (++hitcounter >= Limit)
            End();
    }

    void HitThing(Collider collider, Vector3 point)
    {
        if (Game.Mode.CountsArrows && !collider.Name.StartsWith(Bullseye, StringComparison.Ordinal))
            Gameplay.ReportBullseye("GoodLuckNextTime");
        if (collider.GetComponent<TargetObject>() is { } target)
        {
            target.Behit(point);
            CreateArrowInEnv(SceneObject, collider, point, target.Transform, false, new Vector3(Measure), false);
        }
        else if (collider.GetComponent<ControlDynamicObject>() is { } thing)
        {
            thing.BeHit(point, GunType.Lightning);
        }
        else if (collider.Transform.Parent.OrNull()?.GetComponent<OBThrowByZombie>() is { } thrown)
        {
            thrown.Behit(point, damage, isCrit);
        }
        else if (collider.GetComponent<ControlEffectObject>() is { effectType: not EffectType.None })
        {
            BattleScreen?.BulletFreeHit(fromPoint, Transform.Position - fromPoint, GunType.Crossbow, BattleScreen.gunConfigCur?.trailSize ?? 0, 0);
            CreateArrowInEnv(SceneObject, collider, point, null, true, new Vector3(Measure), false);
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

    /// <summary>Leaves an arrow where this one has hit.</summary>
    /// <param name="isZombie">Elsewhere arrows stick a little askew.</param>
    public static void CreateArrowInEnv(SceneObject arrow, Collider? collider, Vector3 hitPoint, Transform? parent, bool showEffect, Vector3 scale,
        bool isZombie)
    {
        if (Game.player.OrNull()?.gun.OrNull() is not { } gun || EffectPoolManager.instance.SpawnEff(gun.strEffectArrowInEnv, hitPoint) is not { } stuck)
            return;
        if (parent != null)
            stuck.Transform.SetParent(parent);
        var turn = arrow.Transform.Rotation;
        stuck.Transform.SetPose(hitPoint, isZombie ? turn : new Quaternion(Askew(turn.X), Askew(turn.Y), Askew(turn.Z), Askew(turn.W)));
        stuck.GetComponent<ArrowInEnv>()?.Init(showEffect, scale);
    }

    static float Askew(float part) => part + RandomSource.Engine.Range(-0.05f, 0.05f);

    /// <summary>Gives back all arrows that stick below a place, or anywhere.</summary>
    public static void RemoveAllArrowInEnv(Transform? root, Transform? parentPool)
    {
        foreach (var arrow in root?.SceneObject.GetComponentsInChildren<ArrowInEnv>(includeInactive: true) ?? SceneObject.FindAll<ArrowInEnv>(includeInactive: true))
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
