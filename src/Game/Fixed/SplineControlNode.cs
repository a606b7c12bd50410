using Morvane.Engine;

namespace QProject;

/// <summary>Marks a point through which a way leads.</summary>
public sealed class SplineControlNode : Component
{
    public Transform GetTransform() => Transform;
}
