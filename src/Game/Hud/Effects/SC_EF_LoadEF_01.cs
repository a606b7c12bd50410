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

    /// <summary>The object that plays the clip.</summary>
    public ClipPlayer? DoiTuongPlayAnimation;

    /// <summary>Name of the clip.</summary>
    public string? TenAnimation;

    /// <summary>Seconds until the clip starts.</summary>
    public float DelayAnimation;

    /// <summary>Paths of the effects.</summary>
    public string Effect1 = "", Effect2 = "";

    /// <summary>The objects at whose positions the effects play.</summary>
    public Transform? PosEffect1, PosEffect2;

    /// <summary>Maximum random offset of the first effect, along each axis.</summary>
    public Vector3 RandomPosEf;

    /// <summary>Seconds until each effect plays.</summary>
    public float DelayEffect1, DelayEffect2;

    /// <summary>Whether the body vanishes with the first effect.</summary>
    public bool Vanishes = true;

    /// <summary>An object to hide; null for none.</summary>
    public SceneObject? DoiTuongDeactive;

    /// <summary>Seconds until that object is hidden.</summary>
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

    IEnumerator<Wait> PlayAnimation(float time)
    {
        yield return Wait.Seconds(time);
        DoiTuongPlayAnimation.OrNull()?.Play(TenAnimation!);
    }

    IEnumerator<Wait> PlayEffect1(float time)
    {
        yield return Wait.Seconds(time);
        var position = PosEffect1.OrNull()?.Position ?? Transform.Position;
        if (Vanishes)
            Transform.LocalScale = new Vector3(HiddenScale);
        Play(Effect1, position + new Vector3(Draw(RandomPosEf.X), Draw(RandomPosEf.Y), Draw(RandomPosEf.Z)));
    }

    IEnumerator<Wait> PlayEffect2(float time)
    {
        yield return Wait.Seconds(time);
        Play(Effect2, PosEffect2.OrNull()?.Position ?? Transform.Position);
    }

    IEnumerator<Wait> DeactiveObj(float time)
    {
        yield return Wait.Seconds(time);
        DoiTuongDeactive.OrNull()?.SetActive(false);
    }

    static void Play(string effect, Vector3 position) => EffectPoolManager.instance.SpawnEff(effect, position);

    static float Draw(float extent) => RandomSource.Engine.Range(-extent, extent);
}
