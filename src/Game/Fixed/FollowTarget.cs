using Morvane.Engine;

namespace QProject;

/// <summary>Keeps its object at the position of another one. The rotation is not copied.</summary>
public sealed class FollowTarget : Component
{
    public Transform? Target;

    protected override void OnPhysicsStep()
    {
        if (Target != null)
            Transform.Position = Target.Position;
    }
}
