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
            Change();
        }
    }

    /// <summary>Name of the node whose boxes are used; empty for all nodes.</summary>
    public string Node
    {
        get => node;
        set
        {
            (node, boxes) = (value, null);
            Change();
        }
    }

    private protected override void UpdatePieces(in Matrix4x4 world, Quaternion rotation, Vector3 scale)
    {
        boxes ??= Read();
        if (Pieces.Length != boxes.Length)
            Pieces = new RoundedBox[boxes.Length];
        for (int i = 0; i < boxes.Length; i++)
            Pieces[i] = new RoundedBox(Vector3.Transform(boxes[i].Center, world), rotation * boxes[i].Rotation,
                boxes[i].Half * scale, 0);
    }

    RoundedBox[] Read()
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
                    found.Add(Box(surface.Vertices.AsSpan(first, Corners)));
        }
        return [.. found];
    }

    /// <summary>The index of each corner is a binary number whose digits are x, y and z.</summary>
    static RoundedBox Box(ReadOnlySpan<Vertex> corners)
    {
        var right = corners[4].Place - corners[0].Place;
        var up = corners[2].Place - corners[0].Place;
        var ahead = corners[1].Place - corners[0].Place;
        var half = new Vector3(right.Length(), up.Length(), ahead.Length()) / 2 + new Vector3(Seam);
        return new RoundedBox((corners[0].Place + corners[7].Place) / 2, Angles.Look(ahead, up), half, 0);
    }
}
