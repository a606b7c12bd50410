using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Makes its object float up and down around its initial position.</summary>
public sealed class YAnimator : Component
{
    /// <summary>The amplitude, and the speed: at speed 1, a cycle takes 2π seconds.</summary>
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
