using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A tank with a specimen. It breaks when a zombie comes out of it.</summary>
public sealed class ObjTube : SwayingObject
{
    const float SwaySpeed = 0.25f;

    static readonly PerRun<int> curEffectIndex = new(() => 0), curWaterEffectIndex = new(() => 0);

    /// <summary>The intact tube, and the broken one.</summary>
    public SceneObject? Obj, ShowObj;

    /// <summary>Parents of the effects for splinters and liquid, which all tubes use in turn.</summary>
    public SceneObject? EffectRoot, PoisonWaterEffect;
    public Vector3 moveDirection;

    protected override Vector3 Way => moveDirection;

    protected override void OnCreated()
    {
        if (speed == 0)
            speed = SwaySpeed;
    }

    public void Broken(Transform zombie)
    {
        int splinterIndex = curEffectIndex.Value, liquidIndex = curWaterEffectIndex.Value;
        PlayNext(EffectRoot, ref splinterIndex, Transform.Position, zombie.Rotation);
        PlayNext(PoisonWaterEffect, ref liquidIndex, Transform.Position, rotation: null);
        (curEffectIndex.Value, curWaterEffectIndex.Value) = (splinterIndex, liquidIndex);
        SoundManager.instance.WindowBroken(Transform.Position);
        Obj.OrNull()?.SetActive(false);
        ShowObj.OrNull()?.SetActive(true);
        SceneObject.SetActive(false);
    }

    public void Broken(Transform zombie, float delay) => StartRoutine(BreakLater(zombie, delay));

    IEnumerator<Wait> BreakLater(Transform zombie, float delaySeconds)
    {
        yield return Wait.Seconds(delaySeconds);
        Broken(zombie);
    }
}
