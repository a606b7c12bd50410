using SkiaSharp;

namespace Morvane.Engine;

/// <summary>The vector icons of the interface, on a grid of 24 × 24. Each has a filled part, and lines of width 2.6.</summary>
static class IconShapes
{
    public const float Grid = 24, LineWidth = 2.6f;

    public readonly record struct Shape(SKPath Solid, SKPath Lines);

    static readonly Dictionary<string, Shape> shapes = Load();

    public static IReadOnlyCollection<string> Names => shapes.Keys;

    public static bool TryGet(string name, out Shape shape) => shapes.TryGetValue(name, out shape);

    static Dictionary<string, Shape> Load()
    {
        var shapes = new Dictionary<string, Shape>();
        using var reader = new StreamReader(typeof(IconShapes).Assembly.GetManifestResourceStream("Icons.tsv")!);
        reader.ReadLine();
        while (reader.ReadLine()?.Split('\t') is [var name, var rule, var solid, var lines])
        {
            var path = SKPath.ParseSvgPathData(solid);
            path.FillType = rule == "evenodd" ? SKPathFillType.EvenOdd : SKPathFillType.Winding;
            shapes[name] = new Shape(path, SKPath.ParseSvgPathData(lines));
        }
        return shapes;
    }
}
