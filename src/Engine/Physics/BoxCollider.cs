using System.Numerics;

namespace Morvane.Engine;

public sealed class BoxCollider : Collider
{
    public Vector3 Center { get; set => ChangeShape(ref field, value); }
    public Vector3 Size { get; set => ChangeShape(ref field, value); } = Vector3.One;

    private protected override void UpdateSolids(in Matrix4x4 world, Quaternion rotation, Vector3 scale) =>
        Solids[0] = new RoundedBox(Vector3.Transform(Center, world), rotation, Vector3.Abs(Size) * scale / 2, 0);
}
