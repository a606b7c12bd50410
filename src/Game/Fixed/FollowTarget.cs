using Morvane.Engine;

namespace QProject;

/// <summary>Keeps its object where another one is, without turning with it.</summary>
public sealed class FollowTarget : Component
{
    public Transform? Target;

    protected override void OnPhysicsStep()
    {
        if (Target != null)
            Transform.Position = Target.Position;
    }
}
