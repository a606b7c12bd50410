using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Turns its object about its own axes, one way or the other: of several, each goes its own.</summary>
public sealed class MyRotation : Component
{
    /// <summary>Degrees a second.</summary>
    public Vector3 rot;

    protected override void OnFirstFrame()
    {
        if (RandomSource.Engine.Next(0, 2) == 0)
            rot = -rot;
    }

    protected override void OnFrame() => Transform.LocalRotation *= Angles.ToRotation(rot * Clock.Delta);
}
