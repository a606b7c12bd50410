using System.Numerics;

namespace Morvane.Engine;

/// <summary>Two solid things touch: the other one's collider, and where.</summary>
public readonly record struct Collision(Collider Collider, Vector3 Point)
{
    public SceneObject SceneObject => Collider.SceneObject;
}
