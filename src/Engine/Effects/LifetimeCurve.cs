namespace Morvane.Engine;

/// <summary>A curve over a lifetime: values at equal intervals, with linear interpolation.</summary>
public sealed class LifetimeCurve(params float[] values)
{
    readonly float[] values = values.Length > 0 ? values : [1];

    public float Evaluate(float fraction)
    {
        if (values.Length == 1)
            return values[0];
        float position = Math.Clamp(fraction, 0, 1) * (values.Length - 1);
        int left = Math.Min((int)position, values.Length - 2);
        return values[left] + (values[left + 1] - values[left]) * (position - left);
    }
}
