using System.Numerics;
using Morvane.Engine;

namespace QProject;

// What an impact does to the zombie or object that it hits.
public sealed partial class MainUIEvent
{
    /// <summary>Maximum number of effects on a zombie after the first one of a shot.</summary>
    const int MaxHitEffects = 2;

    /// <summary>Whether hits show effects. Developers can turn that off.</summary>
    [Runtime] public bool tatBullet = true;

    /// <summary>The hit marker at the crosshair.</summary>
    public HitMark? hitMark;

    /// <summary>Number of effects that this shot has shown on each zombie.</summary>
    [Runtime] public Dictionary<SceneObject, int> listPlayEff = [];

    /// <summary>Applies an impact. Returns whether it has killed a zombie.</summary>
    /// <param name="listZBOBHitted">Zombies that this shot has already hit. Each is hit only once; null for no limit.</param>
    /// <param name="order">Number of the pellet.</param>
    public bool BulletHitZombie(GunType gunType, ZombiePartDetectOnHit? hitPart, Vector3 hitPoint, Vector3 toPoint,
        Vector3 fromPoint, List<SceneObject>? listZBOBHitted, float trailSize, int order, in HitInfo shot)
    {
        if (hitPart.OrNull() is not { } part)
            return false;
        if (part.part == ZombiePart.Stone && FindThrownObject(part) is { } thrown)
        {
            thrown.Behit(hitPoint, Gun!.GetDamage(out bool isCrit), isCrit);
            DrawTrail(hitPoint, trailSize, order);
            return false;
        }
        if (part.part == ZombiePart.Enviroment && part.GetComponent<ControlDynamicObject>() is { } dynamicObject)
        {
            dynamicObject.BeHit(hitPoint, gunType);
            if (gunType != GunType.AutoAim)
                DrawTrail(hitPoint, trailSize, order);
            return false;
        }
        var root = part.zombieRoot.OrNull();
        if (listZBOBHitted != null && root != null)
        {
            if (listZBOBHitted.Contains(root))
                return false;
            listZBOBHitted.Add(root);
        }
        bool isDead = false;
        if (root?.GetComponent<ZombieBase>() is { isDeadAlready: false } zombie)
        {
            // Other zombies are hurt by the explosion of a launched grenade, not by its impact.
            bool isHurt = gunType != GunType.MiniGrenades || zombie is ZombieTroll;
            bool wasDead = zombie.isDead();         // deaths are processed a few frames after the shot
            if (isHurt && !part.BeHit(shot with { Point = hitPoint, Direction = toPoint - fromPoint }))
            {
                ShowProtection(zombie, hitPoint);
                DrawTrail(hitPoint, trailSize, order);
                return false;
            }
            isDead = isHurt && !wasDead && zombie.isDead();
        }
        if (root != null)
            ShowHit(gunType, part, root, hitPoint);
        DrawTrail(hitPoint, trailSize, order);
        return isDead;
    }

    static void ShowProtection(ZombieBase zombie, Vector3 position)
    {
        ControlEffectObject.instance.HitProtectedZombie(zombie.Transform, position);
        SoundManager.instance.PlayAudio2D(EffectID.TrollProtected, HitMark.SoundDelay, volume: 2);
    }

    void ShowHit(GunType gunType, ZombiePartDetectOnHit part, SceneObject root, Vector3 position)
    {
        if (!tatBullet)
            return;
        if (!listPlayEff.TryGetValue(root, out int effectCount))
        {
            if (gunType is not (GunType.AutoAim or GunType.MiniGrenades))
                StartRoutine(PlayHitEffectDelay(position, part));
        }
        else if (effectCount <= MaxHitEffects)
        {
            ZombieEffect.instance.PlayEffectByPart(position, part.part, part);
            listPlayEff[root] = effectCount + 1;
        }
    }

    /// <summary>Waits until all impacts of the shot have done their damage.</summary>
    IEnumerator<Wait> PlayHitEffectDelay(Vector3 hitPoint, ZombiePartDetectOnHit part)
    {
        yield return Wait.FrameEnd;
        if (Battle.IsLastShotShown || part == null)
            yield break;
        ZombieEffect.instance.PlayEffectByPart(hitPoint, part.part, part);
        if (part.zombieRoot.OrNull() is { } root)
            listPlayEff.TryAdd(root, 1);
    }

    /// <summary>Handles a shot that has hit part of the scene.</summary>
    public void BulletFreeHit(BulletHit bulletHit, GunType gunType, float trailSize, int order) =>
        HitScene(bulletHit.hitObject, bulletHit.hitPosition, bulletHit.distance, gunType, trailSize, order);

    /// <summary>Finds what a shot hits in the scene, at any distance.</summary>
    public void BulletFreeHit(Vector3 fromPoint, Vector3 direction, GunType gunType, float trailSize, int order)
    {
        const int Scene = GlobalLayersMask.DynamicObjectMask | GlobalLayersMask.ObstacleMask | GlobalLayersMask.GroundMask;
        if (Physics.Raycast(fromPoint, direction, out var hit, mask: Scene))
            HitScene(hit.Transform, hit.Point, hit.Distance, gunType, trailSize, order);
    }

    void HitScene(Transform target, Vector3 position, float distance, GunType gunType, float trailSize, int order)
    {
        if (target.GetComponent<ControlDynamicObject>() is { } breakable)
            breakable.BeHit(position, gunType);
        else if (target.GetComponent<LuckyGiftController>() is { } gift)
            gift.BeHit(position, gunType);
        else if (target.GetComponent<ControlEffectObject>() is { } surface)
            surface.BeHit(position, gunType, distance);
        else
            return;
        switch (gunType)
        {
            case GunType.Lightning:
                DrawLightning(Gun!.MuzzlePosition, position);
                frameDrawBullet = Clock.Frame + 1;
                break;
            case GunType.AutoAim:
                for (int i = 0; i < gunConfigCur!.bulletCount; i++)
                    Gun!.AutoAimEffectMove(part: null, position, shot: default);
                break;
            default:
                DrawBullet(position, trailSize, order);
                break;
        }
    }
}
