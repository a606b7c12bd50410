using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Shots that are more than a single line: lightning, launched grenades, and the hits of flying arrows.
public sealed partial class MainUIEvent
{
    /// <summary>Maximum distance between two zombies in a lightning chain, in metres.</summary>
    const float LightningRange = 4;

    public void FireDoneLighting(Vector3 fromPoint, Vector3 toPoint, ref bool isHitFastCollider, in HitInfo shot)
    {
        Player!.lastAct = LastAction.FireLighting;
        if (!FindHits(fromPoint, toPoint, gunConfigCur!.radius_Cast, limit: 1, isPiercing: false))
            return;
        var hit = bulletHits![0];
        frameDrawBullet = Clock.Frame + 1;
        if (hit.hitObject.GetComponent<ZombiePartDetectOnHit>() is not { } firstPart)
        {
            DrawLightning(Gun!.MuzzlePosition, hit.hitPosition);
            return;
        }
        isHitFastCollider = true;
        var from = Gun!.MuzzlePosition;
        foreach (var part in Game.zombilePool!.GetListColliderLighting(firstPart, gunConfigCur.bulletCount, LightningRange))
        {
            var position = part.Transform.Position;
            // Two bolts, each with its own random corners
            DrawLightning(from, position);
            DrawLightning(from, position);
            HitByLightning(part, position, shot);
            from = position;
        }
    }

    static void HitByLightning(ZombiePartDetectOnHit part, Vector3 position, in HitInfo shot)
    {
        switch (part.part)
        {
            case ZombiePart.Stone:
                FindThrownObject(part)?.Behit(position, Gun!.GetDamage(out bool isCrit), isCrit);
                break;
            case ZombiePart.Enviroment:
                part.GetComponent<ControlDynamicObject>()?.BeHit(position, GunType.Lightning);
                break;
            case ZombiePart.Hat or ZombiePart.Shield or (> ZombiePart.None and < ZombiePart.Shield):
                part.BeHit(shot with { Point = position });
                break;
        }
    }

    static void DrawLightning(Vector3 from, Vector3 to) =>
        EffectPoolManager.instance.SpawnEff(Gun!.strEffectLighting, from)?.GetComponent<LighttingEffect>()?.StartAction(from, to);

    /// <summary>The hit box of an object that a zombie has thrown is its child.</summary>
    static OBThrowByZombie? FindThrownObject(Component part) => part.Transform.Parent.OrNull()?.GetComponent<OBThrowByZombie>();

    /// <summary>The grenade explodes at the first thing that the line hits.</summary>
    public void FireDoneMiniGrenades(Vector3 fromPoint, Vector3 toPoint, ref bool isHitFastCollider, in HitInfo shot)
    {
        Player!.lastAct = LastAction.FireMGL;
        if (!FindHits(fromPoint, toPoint, gunConfigCur!.radius_Cast, limit: 1, isPiercing: false))
            return;
        var hit = bulletHits![0];
        DrawBullet(hit.hitPosition, gunConfigCur.trailSize, order: 0);
        if (hit.hitObject.GetComponent<ZombiePartDetectOnHit>() is { } part)
        {
            isHitFastCollider = true;
            BulletHitZombie(GunType.MiniGrenades, part, hit.hitPosition, toPoint, fromPoint, listZBOBHitted, gunConfigCur.trailSize, order: 0, shot);
        }
        Player.UseMiniGrenades(hit.hitPosition - Player.Transform.Forward, shot);
        isHitFastCollider |= Player.spAbFireMiniGrenade?.GetListZombieAffected().Count > 0;
    }

    /// <summary>Applies the hits of a flying arrow.</summary>
    /// <param name="arrow">Set if the arrow should stick in the zombies that it hits.</param>
    public void FireDoneArrow(Vector3 fromPoint, Vector3 toPoint, out bool isHitFastCollider, GunType gunType, in HitInfo shot, Transform? arrow)
    {
        Player!.lastAct = LastAction.FireNormal;
        isHitFastCollider = false;
        if (!FindHits(fromPoint, toPoint, gunConfigCur!.radius_Cast, PenetrateLimit, gunConfigCur.armorPiercing))
            return;
        foreach (var hit in bulletHits!)
        {
            if (hit.hitObject.GetComponent<ZombiePartDetectOnHit>() is not { } part)
                continue;
            isHitFastCollider = true;
            BulletHitZombie(gunType, part, hit.hitPosition, toPoint, fromPoint, listZBOBHitted, gunConfigCur.trailSize, order: 0, shot);
            if (arrow == null || part.zombieRoot.OrNull()?.GetComponent<ZombieBase>() is not { } zombie)
                continue;
            if (zombie.isExplore(part.part))
                zombie.RemoveAllArrowOnPart(part.part);
            else
                zombie.CreateArrow(part, arrow!, hit);
            frameDrawBullet = Clock.Frame + 1;
        }
    }
}
