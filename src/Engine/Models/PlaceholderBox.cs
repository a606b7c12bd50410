using System.Numerics;
using SkiaSharp;

namespace Morvane.Engine;

/// <summary>The surface that is shown for a missing model: a chequered box that needs no light.</summary>
static class PlaceholderBox
{
    const float Size = 0.5f;

    public static Surface Make()
    {
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        foreach (var out1 in new[] { Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitY, -Vector3.UnitZ })
            AddSide(out1, vertices, indices);
        var picture = new PictureSource("missing", MakeCheckerboard());
        return new Surface("Missing", "Mat_Glow", picture, null, [.. vertices], [.. indices], [new Part("Missing", 0, indices.Count)]);
    }

    static void AddSide(Vector3 normal, List<Vertex> vertices, List<ushort> indices)
    {
        var right = new Vector3(normal.Y, normal.Z, normal.X);
        var up = Vector3.Cross(normal, right);
        int first = vertices.Count;
        foreach (var (x, y) in new[] { (0, 0), (1, 0), (1, 1), (0, 1) })
            vertices.Add(new Vertex
            {
                Place = (normal + right * (2 * x - 1) + up * (2 * y - 1)) * Size / 2 + Vector3.UnitY * Size / 2,
                Normal = normal,
                Picture = new Vector2(x, y) * 2,
                Light = uint.MaxValue,
                Weights = 255,
            });
        // Clockwise in these coordinates is counter-clockwise on the screen, because the world is left-handed.
        indices.AddRange([.. new[] { 0, 2, 1, 0, 3, 2 }.Select(corner => (ushort)(first + corner))]);
    }

    static byte[] MakeCheckerboard()
    {
        using var picture = new SKBitmap(2, 2);
        picture.Pixels = [SKColors.Magenta, SKColors.Black, SKColors.Black, SKColors.Magenta];
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
