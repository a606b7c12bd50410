using Morvane.Engine;

namespace QProject;

/// <summary>Marks a control point of a path.</summary>
public sealed class SplineControlNode : Component
{
    public Transform GetTransform() => Transform;
}
