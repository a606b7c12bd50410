using System.Numerics;

namespace Morvane.Engine;

public sealed class BoxCollider : Collider
{
    Vector3 center, size = Vector3.One;

    public Vector3 Center
    {
        get => center;
        set
        {
            center = value;
            Change();
        }
    }

    public Vector3 Size
    {
        get => size;
        set
        {
            size = value;
            Change();
        }
    }

    private protected override void Place(in Matrix4x4 world, Quaternion rotation, Vector3 scale) =>
        Pieces[0] = new RoundedBox(Vector3.Transform(center, world), rotation, Vector3.Abs(size) * scale / 2, 0);
}
