using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Lets its object float up and down around the place where it was put.</summary>
public sealed class YAnimator : Component
{
    /// <summary>How far, in units, and how fast: a round takes 2π at speed 1.</summary>
    public float yOffset, speed;

    float passedTime;
    Vector3 normalPosition;

    protected override void OnFirstFrame() => normalPosition = Transform.Position;

    protected override void OnFrame()
    {
        passedTime += Clock.Delta * speed;
        Transform.Position = normalPosition + Vector3.UnitY * (yOffset * MathF.Sin(passedTime));
    }
}
