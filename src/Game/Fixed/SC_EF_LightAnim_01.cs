using Morvane.Engine;

namespace QProject;

/// <summary>Sets the brightness of the light on its object from a curve, by the seconds since the first frame.</summary>
public sealed class SC_EF_LightAnim_01 : Component
{
    /// <summary>Seconds between two changes.</summary>
    const float Step = 0.05f;

    public Curve LightAnimCurve = new();

    /// <summary>Seconds before the brightness starts to change. The time on the curve already runs.</summary>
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
            GetComponent<PointLight>()?.Intensity = LightAnimCurve.Evaluate(currTime);
        }
    }
}
