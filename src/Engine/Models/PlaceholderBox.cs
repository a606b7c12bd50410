using System.Numerics;
using SkiaSharp;

namespace Morvane.Engine;

/// <summary>The surface that is shown for a missing model: a chequered box that needs no light.</summary>
static class PlaceholderBox
{
    const float Size = 0.5f;

    public static Surface Create()
    {
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        foreach (var normal in new[] { Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitY, -Vector3.UnitZ })
            AddSide(normal, vertices, indices);
        var texture = new TextureSource("missing", CreateCheckerboard());
        return new Surface("Missing", "Mat_Glow", texture, null, [.. vertices], [.. indices], [new SurfacePart("Missing", 0, indices.Count)]);
    }

    static void AddSide(Vector3 normal, List<Vertex> vertices, List<ushort> indices)
    {
        var right = new Vector3(normal.Y, normal.Z, normal.X);
        var up = Vector3.Cross(normal, right);
        int first = vertices.Count;
        foreach (var (x, y) in new[] { (0, 0), (1, 0), (1, 1), (0, 1) })
            vertices.Add(new Vertex
            {
                Position = (normal + right * (2 * x - 1) + up * (2 * y - 1)) * Size / 2 + Vector3.UnitY * Size / 2,
                Normal = normal,
                TextureCoordinates = new Vector2(x, y) * 2,
                Light = uint.MaxValue,
                Weights = 255,
            });
        // Clockwise in these coordinates is counter-clockwise on the screen, because the world is left-handed.
        indices.AddRange([.. new[] { 0, 2, 1, 0, 3, 2 }.Select(corner => (ushort)(first + corner))]);
    }

    static byte[] CreateCheckerboard()
    {
        using var image = new SKBitmap(2, 2);
        image.Pixels = [SKColors.Magenta, SKColors.Black, SKColors.Black, SKColors.Magenta];
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
