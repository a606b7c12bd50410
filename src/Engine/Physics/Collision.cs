using System.Numerics;

namespace Morvane.Engine;

/// <summary>A contact between two solid colliders: the other collider, and the point.</summary>
public readonly record struct Collision(Collider Collider, Vector3 Point)
{
    public SceneObject SceneObject => Collider.SceneObject;
}
