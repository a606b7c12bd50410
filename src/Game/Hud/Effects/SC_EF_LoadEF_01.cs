using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The steps after a boss's death, each with its own delay: a clip, an effect in
/// which the body vanishes, and another effect.
/// </summary>
public sealed class SC_EF_LoadEF_01 : Component
{
    /// <summary>Scale at which a body is invisible.</summary>
    const float HiddenScale = 0.0001f;

    /// <summary>Set to start the steps once.</summary>
    [Runtime] public bool batAanim;

    /// <summary>The object that plays the clip, the name of the clip, and its delay in seconds.</summary>
    public ClipPlayer? DoiTuongPlayAnimation;
    public string? TenAnimation;
    public float DelayAnimation;

    /// <summary>
    /// Paths of the effects, the objects at whose positions they play, and the maximum random offset of the first one.
    /// </summary>
    public string Effect1 = "", Effect2 = "";
    public Transform? PosEffect1, PosEffect2;
    public Vector3 RandomPosEf;
    public float DelayEffect1, DelayEffect2;

    /// <summary>Whether the body vanishes with the first effect.</summary>
    public bool Vanishes = true;

    /// <summary>An object to hide; null for none.</summary>
    public SceneObject? DoiTuongDeactive;
    public float DelayDeactive;

    protected override void OnFirstFrame() => batAanim = false;

    protected override void OnFrame()
    {
        if (!batAanim)
            return;
        batAanim = false;
        if (TenAnimation != null)
            StartRoutine(PlayAnimation(DelayAnimation));
        if (Effect1 != "")
            StartRoutine(PlayEffect1(DelayEffect1));
        if (DoiTuongDeactive != null)
            StartRoutine(DeactiveObj(DelayDeactive));
        if (Effect2 != "")
            StartRoutine(PlayEffect2(DelayEffect2));
    }

    IEnumerator<Wait> PlayAnimation(float delaySeconds)
    {
        yield return Wait.Seconds(delaySeconds);
        DoiTuongPlayAnimation.OrNull()?.Play(TenAnimation!);
    }

    IEnumerator<Wait> PlayEffect1(float delaySeconds)
    {
        yield return Wait.Seconds(delaySeconds);
        var position = PosEffect1.OrNull()?.Position ?? Transform.Position;
        if (Vanishes)
            Transform.LocalScale = new Vector3(HiddenScale);
        Play(Effect1, position + new Vector3(Draw(RandomPosEf.X), Draw(RandomPosEf.Y), Draw(RandomPosEf.Z)));
    }

    IEnumerator<Wait> PlayEffect2(float delaySeconds)
    {
        yield return Wait.Seconds(delaySeconds);
        Play(Effect2, PosEffect2.OrNull()?.Position ?? Transform.Position);
    }

    IEnumerator<Wait> DeactiveObj(float delaySeconds)
    {
        yield return Wait.Seconds(delaySeconds);
        DoiTuongDeactive.OrNull()?.SetActive(false);
    }

    static void Play(string effect, Vector3 position) => EffectPoolManager.instance.SpawnEff(effect, position);

    static float Draw(float extent) => RandomSource.Engine.Range(-extent, extent);
}
