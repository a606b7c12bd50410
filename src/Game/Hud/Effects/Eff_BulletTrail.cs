using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The tracers of ordinary shots: one particle per shot, from the muzzle to the point that was hit.</summary>
public sealed partial class Eff_BulletTrail : Component
{
    public static readonly Color DEFAULT_COLOR = new(1, 224 / 255f, 175 / 255f);

    public Effect? trail, minigunTrail;

    /// <param name="bulletSpeed">Metres per second.</param>
    /// <param name="trailSize">Its width in metres. Wide tracers are also longer.</param>
    public void Emit(Vector3 target, float routeLength, float bulletSpeed, float trailSize, bool isMinigun)
    {
        if (trail == null || bulletSpeed <= 0 || routeLength <= 0)
            return;
        Transform.LookAt(target);
        trail.StretchFactor = trailSize * 300 + 1;
        trail.Emit(Transform.Position, Transform.Forward * bulletSpeed, trailSize, routeLength / bulletSpeed, trail.Tint);
        if (isMinigun)
            minigunTrail.OrNull()?.Play();
    }

    /// <summary>Sets the colour. A text without a colour restores the default.</summary>
    public void SetColor(string colorData) => SetColor(QUtil.ParseColour(colorData) ?? DEFAULT_COLOR);

    void SetColor(Color colour)
    {
        trail.OrNull()?.Tint = colour;
        minigunTrail.OrNull()?.Tint = colour;
    }
}
