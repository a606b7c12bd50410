using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>An extra effect that some skins add to a shot.</summary>
public sealed class Eff_BulletBurst_Skin : Component
{
    const float Seconds = 2;

    float LiveTime;
    bool Active = true;

    public void Init(Vector3 targetPoint)
    {
        Transform.LookAt(targetPoint);
        Transform.LocalScale = Vector3.One;
        (Active, LiveTime) = (true, Seconds);
    }

    protected override void OnFrame()
    {
        if (!Active)
            return;
        if (LiveTime > 0)
        {
            LiveTime -= Clock.Delta;
            return;
        }
        Active = false;
        EffectPoolManager.instance.DeSpawnEff(Transform);
    }
}
