using Morvane.Engine;

namespace QProject;

/// <summary>
/// A ring that fills against the clock, in steps of a degree; an object that is mirrored shows one that fills with the clock.
/// </summary>
public sealed class QuadRadianAnim : Ring
{
    const int Steps = 360;

    protected override bool IsClockwise => false;

    /// <summary>Shows a share from 0 to 1. One that lies outside by more than a degree leaves the meter as it is.</summary>
    public void setCircleAngle(float value)
    {
        int empty = (int)((1 - value) * Steps);
        if (empty is >= 0 and <= Steps)
            Value = (float)(Steps - empty) / Steps;
    }
}
