using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A bullet hole on the screen. It appears with the sound of a shot, and disappears when its tweens have faded it out.
/// </summary>
public sealed partial class HoleBulletEff : Component
{
    const string ShotSound = "Sound/GunSounds/Guns_AK47_Shoot_0001";

    /// <summary>Puts holes in front of the surface that they are in.</summary>
    const float DepthOffset = 2.3f;

    public Widget? hole1;

    /// <summary>Whether it makes another hole near itself: after how many seconds, for how long, and at what distance.</summary>
    public bool autoShow;
    public float delay, alive, radius;

    protected override void OnEnabled()
    {
        if (autoShow)
            StartRoutine(ShowLater());
    }

    IEnumerator<Wait> ShowLater()
    {
        yield return Wait.Seconds(delay);
        ShowMeAuto(Transform.Position, radius, alive);
    }

    public void ShowMeAuto(Vector3 pos, float distance, float destroyTime) =>
        EffectPoolManager.instance.ShowHoldBullet(pos, distance, destroyTime, delay: 0);

    public void ShowMe(Vector3 pos, float distance, float destroyTime)
    {
        var (sin, cos) = MathF.SinCos(RandomSource.Engine.Range(0, MathF.Tau));
        Transform.Position = pos + new Vector3(distance * sin, distance * cos, -DepthOffset);
        SoundManager.instance.PlayAudio2D(ShotSound);
        EffectPoolManager.instance.DeSpawnEffByTime(Transform, destroyTime);
        hole1.OrNull()?.Transform.LocalEulerAngles = new Vector3(0, 0, RandomSource.Engine.Next(0, 361));
        foreach (var tween in GetComponentsInChildren<Tweener>())
        {
            tween.Delay = destroyTime - tween.Duration;
            tween.ResetToBeginning();
            tween.PlayForward();
        }
    }
}
