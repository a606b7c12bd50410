using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Moves a camera along a spline, one metre above it, looking ahead.</summary>
public sealed class SplineAnimatorCamera : Component
{
    public Spline? spline;

    /// <summary>Fraction of the spline per second.</summary>
    public float speed = 1;

    /// <summary>How far ahead the camera looks, as a fraction of the spline.</summary>
    public float targetOffSet;
    public PlayStyle wrapMode = PlayStyle.Once;

    [Runtime] public float passedTime;

    protected override void OnFrame()
    {
        if (spline == null)
            return;
        passedTime += Clock.Delta * speed;
        Transform.Position = spline.GetPosition(WrapValue(passedTime, 0, 1, wrapMode)) + Vector3.UnitY;
        Transform.LookAt(spline.GetPosition(WrapValue(passedTime + targetOffSet, 0, 1, wrapMode)));
    }

    public static float WrapValue(float v, float start, float end, PlayStyle mode)
    {
        float length = end - start;
        return mode switch
        {
            PlayStyle.Once => Math.Clamp(v, start, end),
            PlayStyle.PingPong => length - MathF.Abs(Repeat(v, 2 * length) - length) + start,
            _ => Repeat(v, length) + start,
        };
    }

    static float Repeat(float v, float length) => v - MathF.Floor(v / length) * length;
}
