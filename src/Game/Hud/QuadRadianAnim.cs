using Morvane.Engine;

namespace QProject;

/// <summary>A ring that fills anticlockwise, in steps of one degree. If its object is mirrored, it fills clockwise.</summary>
public sealed class QuadRadianAnim : Ring
{
    const int Steps = 360;

    protected override bool IsClockwise => false;

    /// <summary>Sets the filled fraction, from 0 to 1. Values that are outside by more than a degree are ignored.</summary>
    public void setCircleAngle(float value)
    {
        int empty = (int)((1 - value) * Steps);
        if (empty is >= 0 and <= Steps)
            Value = (float)(Steps - empty) / Steps;
    }
}
