using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Bullet trails. They are collected while a shot is resolved, and drawn in the next frame.
public sealed partial class MainUIEvent
{
    /// <summary>Metres without a trail at the muzzle, and the length of the shortest trail that is drawn.</summary>
    public float lengthEff = 1, minLengthEff = 0.75f;

    /// <summary>End points of the trails.</summary>
    [Runtime] public List<Vector3> listPointTrail = [];

    /// <summary>Width of the trails.</summary>
    [Runtime] public float curSizeTrail;

    /// <summary>Frame in which the trails are drawn.</summary>
    [Runtime] public int frameDrawBullet;

    /// <summary>Skips guns without a trail, and the heavy rifle, which draws its own.</summary>
    void DrawTrail(Vector3 endPoint, float trailSize, int order)
    {
        if (trailSize != 0 && Gun?.gunID != (int)GunInfos.GUNID.McMilanCS5)
            DrawBullet(endPoint, trailSize, order);
    }

    /// <param name="order">Number of the pellet. Each has one trail, to the last thing that it hits.</param>
    public void DrawBullet(Vector3 endPoint, float trailSize, int order)
    {
        curSizeTrail = trailSize;
        if (order < listPointTrail.Count)
        {
            listPointTrail[order] = endPoint;
            return;
        }
        listPointTrail.Add(endPoint);
        frameDrawBullet = Clock.Frame + 1;
    }

    void DrawTrails()
    {
        if (Clock.Frame != frameDrawBullet)
            return;
        for (int i = listPointTrail.Count - 1; i >= 0; i--)
            DrawBullwtDelay(listPointTrail[i], curSizeTrail);
        listPointTrail.Clear();
    }

    public void DrawBullwtDelay(Vector3 pointB, float trailSize)
    {
        if (Gun is not { } gun || gun.gunID == (int)GunInfos.GUNID.FlameThrower)
            return;
        if (gun.gunID == (int)GunInfos.GUNID.McMilanCS5)
            gun.SmokeTrailEffectMove(pointB);
        float length = Vector3.Distance(gun.MuzzlePosition, pointB) - lengthEff;
        if (Battle.IsLastShotShown || length < minLengthEff
            || ParticleEffects.instance?.effBulletTrail.OrNull()?.GetComponent<Eff_BulletTrail>() is not { } trail)
            return;
        if (QUtil.PickColour(gun.SkinInUse?.bulletTrailColor) is { } colour)
            trail.SetColor(colour);
        trail.Emit(pointB, length, gun.gunLoader?.configAnim?.bulletSpeed ?? 0, trailSize, gun.Kind == GunType.MiniGun);
    }
}
