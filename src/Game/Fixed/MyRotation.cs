using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Rotates its object about its own axes. The direction is random, so that several objects do not turn alike.</summary>
public sealed class MyRotation : Component
{
    /// <summary>Degrees per second.</summary>
    public Vector3 rot;

    protected override void OnFirstFrame()
    {
        if (RandomSource.Engine.Next(0, 2) == 0)
            rot = -rot;
    }

    protected override void OnFrame() => Transform.LocalRotation *= Angles.ToRotation(rot * Clock.Delta);
}
