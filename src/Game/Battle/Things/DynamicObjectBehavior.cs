using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The state of a scene object after the cut scene.</summary>
[PartOfComponent]
public sealed class DynamicObjectBehavior
{
    public SceneObject? obj;
    public bool isActive = true, isUpdatePosition, isUpdateRotation, isEnableCollider = true;
    public Vector3 Position, Rotation;

    public void UpdateBehavior()
    {
        if (obj == null)
            return;
        obj.SetActive(isActive);
        if (isUpdatePosition)
            obj.Transform.LocalPosition = Position;
        if (isUpdateRotation)
            obj.Transform.LocalEulerAngles = Rotation;
        if (obj.GetComponent<BoxCollider>() is { } collider)
            collider.Enabled = isEnableCollider;
    }
}
