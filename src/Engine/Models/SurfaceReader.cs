using System.Numerics;
using System.Text.Json;

namespace Morvane.Engine;

/// <summary>Converts the meshes of a file to vertices in the format of the graphics card.</summary>
sealed class SurfaceReader(GltfFile file, CoordinateSystem space)
{
    readonly JsonElement[] meshes = file["meshes"], materials = file["materials"], textures = file["textures"],
        images = file["images"];

    /// <summary>
    /// Reads the surfaces of one node's mesh. Parts of one body share their vertices, and become one
    /// surface with several ranges of triangles.
    /// </summary>
    /// <param name="joint">Index of the joint that all vertices of a rigid mesh follow; -1 if the mesh has a skin.</param>
    public IEnumerable<Surface> Read(JsonElement node, Matrix4x4 transform, int joint)
    {
        string name = GltfFile.Text(node, "name");
        var mesh = meshes[node.GetProperty("mesh").GetInt32()];
        foreach (var primitives in mesh.GetProperty("primitives").EnumerateArray()
            .GroupBy(primitive => primitive.GetProperty("attributes").GetProperty("POSITION").GetInt32()))
        {
            var indices = new List<ushort>();
            var parts = new List<SurfacePart>();
            foreach (var primitive in primitives)
            {
                int first = indices.Count;
                file.AddIndices(primitive.GetProperty("indices").GetInt32(), indices);
                string part = primitive.TryGetProperty("extras", out var extras) ? GltfFile.Text(extras, "part") : "";
                parts.Add(new SurfacePart(part == "" ? name : part, first, indices.Count - first));
            }
            var vertices = ReadVertices(primitives.First().GetProperty("attributes"), transform, joint);
            foreach (ushort index in indices)
                if (index >= vertices.Length)
                    throw new InvalidDataException($"the mesh of {name} has {vertices.Length} vertices, but refers to number {index}");
            var material = GltfFile.GetInt(primitives.First(), "material", -1) is >= 0 and var number ? materials[number] : default;
            yield return new Surface(name, material.ValueKind == JsonValueKind.Object ? GltfFile.Text(material, "name") : "",
                FindTexture(material, "pbrMetallicRoughness", "baseColorTexture"), FindTexture(material, "normalTexture"),
                vertices, [.. indices], [.. parts]);
        }
    }

    Vertex[] ReadVertices(JsonElement attributes, Matrix4x4 transform, int joint)
    {
        var positions = file.Values<Vector3>(attributes.GetProperty("POSITION").GetInt32());
        var vertices = new Vertex[positions.Length];
        for (int i = 0; i < positions.Length; i++)
            vertices[i] = new Vertex
            {
                Position = Vector3.Transform(space.ConvertPoint(positions[i]), transform),
                Normal = Vector3.UnitY,
                Light = uint.MaxValue,              // white
                Joints = (uint)Math.Max(0, joint),
                Weights = 255,                      // the first joint has the full weight
            };
        foreach (var attribute in attributes.EnumerateObject())
            FillAttribute(vertices, attribute.Name, attribute.Value.GetInt32(), transform);
        return vertices;
    }

    void FillAttribute(Span<Vertex> vertices, string attribute, int accessor, Matrix4x4 transform)
    {
        if (file.Count(accessor) != vertices.Length)
            throw new InvalidDataException($"{attribute} has {file.Count(accessor)} values for {vertices.Length} vertices");
        switch (attribute)
        {
            case "NORMAL":
                var normals = file.Values<Vector3>(accessor);
                for (int i = 0; i < vertices.Length; i++)
                    vertices[i].Normal = Vector3.TransformNormal(space.ConvertPoint(normals[i]), transform);
                break;
            case "TEXCOORD_0":
                var textureCoordinates = file.Values<Vector2>(accessor);
                for (int i = 0; i < vertices.Length; i++)
                    vertices[i].TextureCoordinates = textureCoordinates[i];
                break;
            case "TEXCOORD_1":
                var lightMapCoordinates = file.ReadNormalized<Vector2>(accessor);
                for (int i = 0; i < vertices.Length; i++)
                    vertices[i].LightMapCoordinates = lightMapCoordinates[i];
                break;
            case "COLOR_0":
                var lights = file.Values<uint>(accessor);
                for (int i = 0; i < vertices.Length; i++)
                    vertices[i].Light = lights[i];
                break;
            case "JOINTS_0":
                var joints = file.Values<uint>(accessor);
                for (int i = 0; i < vertices.Length; i++)
                    vertices[i].Joints = joints[i];
                break;
            case "WEIGHTS_0":
                var weights = file.ReadNormalized<Vector4>(accessor);
                for (int i = 0; i < vertices.Length; i++)
                    vertices[i].Weights = PackWeights(weights[i]);
                break;
        }
    }

    static uint PackWeights(Vector4 weights)
    {
        var bytes = weights * 255 + new Vector4(0.5f);
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | (uint)bytes.W << 24;
    }

    TextureSource? FindTexture(JsonElement material, params ReadOnlySpan<string> path)
    {
        foreach (string step in path)
            if (material.ValueKind != JsonValueKind.Object || !material.TryGetProperty(step, out material))
                return null;
        int number = textures[material.GetProperty("index").GetInt32()].GetProperty("source").GetInt32();
        var image = images[number];
        return image.TryGetProperty("uri", out var uri)
            ? new TextureSource(Path.GetFullPath(Uri.UnescapeDataString(uri.GetString()!), Path.GetDirectoryName(Path.GetFullPath(file.Path))!), null)
            : new TextureSource($"{file.Path}#{number}", file.GetBytes(image.GetProperty("bufferView").GetInt32()).ToArray());
    }
}
