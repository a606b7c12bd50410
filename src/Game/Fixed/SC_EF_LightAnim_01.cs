using Morvane.Engine;

namespace QProject;

/// <summary>Lets the lamp beside it burn as a curve says, by the seconds since its first frame.</summary>
public sealed class SC_EF_LightAnim_01 : Component
{
    /// <summary>Seconds between two changes.</summary>
    const float Step = 0.05f;

    public Curve LightAnimCurve = new();

    /// <summary>Seconds in which the lamp stays as it is; the curve runs meanwhile.</summary>
    public float DelayLight;

    float currTime;

    public float getCurrTime() => currTime;

    protected override void OnFirstFrame() => StartRoutine(Burn());

    protected override void OnFrame() => currTime += Clock.Delta;

    IEnumerator<Wait> Burn()
    {
        yield return Wait.Seconds(DelayLight);
        while (true)
        {
            yield return Wait.Seconds(Step);
            GetComponent<PointLight>()?.Intensity = LightAnimCurve.At(currTime);
        }
    }
}
