using System.Numerics;

namespace Morvane.Engine;

/// <summary>The collision boxes of a model's node. Every eight vertices of the node are the corners of one box.</summary>
public sealed class MeshCollider : Collider
{
    const int Corners = 8;

    /// <summary>Metres by which each box is extended on every side, so that no ray slips between two adjacent boxes.</summary>
    const float Seam = 1e-5f;

    string model = "", node = "";
    RoundedBox[]? boxes;

    /// <summary>Resource path of the model.</summary>
    [PathOf(typeof(ModelFile))]
    public string Model
    {
        get => model;
        set
        {
            (model, boxes) = (value, null);
            ChangeShape();
        }
    }

    /// <summary>Name of the node whose boxes are used; empty for all nodes.</summary>
    public string Node
    {
        get => node;
        set
        {
            (node, boxes) = (value, null);
            ChangeShape();
        }
    }

    private protected override void UpdateSolids(in Matrix4x4 world, Quaternion rotation, Vector3 scale)
    {
        boxes ??= ReadBoxes();
        if (Solids.Length != boxes.Length)
            Solids = new RoundedBox[boxes.Length];
        for (int i = 0; i < boxes.Length; i++)
            Solids[i] = new RoundedBox(Vector3.Transform(boxes[i].Center, world), rotation * boxes[i].Rotation,
                boxes[i].HalfSize * scale, 0);
    }

    RoundedBox[] ReadBoxes()
    {
        var found = new List<RoundedBox>();
        foreach (var surface in Resources.Model(model)?.Surfaces ?? [])
        {
            if (node != "" && surface.Name != node)
                continue;
            if (surface.Vertices.Length % Corners != 0)
                Log.ErrorOnce($"{model}: {surface.Name} does not consist of boxes, and has no collisions");
            else
                for (int first = 0; first < surface.Vertices.Length; first += Corners)
                    found.Add(CreateBox(surface.Vertices.AsSpan(first, Corners)));
        }
        return [.. found];
    }

    /// <summary>The index of each corner is a binary number whose digits are x, y and z.</summary>
    static RoundedBox CreateBox(ReadOnlySpan<Vertex> corners)
    {
        var right = corners[4].Position - corners[0].Position;
        var up = corners[2].Position - corners[0].Position;
        var forward = corners[1].Position - corners[0].Position;
        var halfSize = new Vector3(right.Length(), up.Length(), forward.Length()) / 2 + new Vector3(Seam);
        return new RoundedBox((corners[0].Position + corners[7].Position) / 2, Angles.LookRotation(forward, up), halfSize, 0);
    }
}
