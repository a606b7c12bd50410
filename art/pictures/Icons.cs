using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>
/// Parses vector icons. Icons.tsv of the engine contains those of the interface. Coloured pictures also use short forms:
/// O(x,y,r) is a circle, and R(x,y,w,h) a rectangle. Where shapes overlap, there is a hole.
/// </summary>
static partial class Icons
{
    public readonly record struct Drawing(SKPath Solid, SKPath Lines);

    static readonly Dictionary<string, Drawing> all = Load();

    public static IEnumerable<string> Names => all.Keys;

    public static Drawing Get(string name) => all[name];

    public static SKPath Parse(string text)
    {
        text = Circle().Replace(text, match =>
        {
            var (x, y, r) = (Number(match, 1), Number(match, 2), Number(match, 3));
            return FormattableString.Invariant($"M{x - r:0.###} {y}A{r} {r} 0 1 0 {x + r:0.###} {y}A{r} {r} 0 1 0 {x - r:0.###} {y}Z");
        });
        return SKPath.ParseSvgPathData(Rectangle().Replace(text, "M$1 $2h$3v$4h-$3Z")) ?? throw new FormatException($"Not a path: {text}");
    }

    static Dictionary<string, Drawing> Load()
    {
        using var reader = new StreamReader(typeof(Engine.Palette).Assembly.GetManifestResourceStream("Icons.tsv")!);
        var rows = reader.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1).Select(line => line.Split('\t'));
        return rows.ToDictionary(cells => cells[0], cells =>
        {
            var solid = SKPath.ParseSvgPathData(cells[2]);
            solid.FillType = cells[1] == "evenodd" ? SKPathFillType.EvenOdd : SKPathFillType.Winding;
            return new Drawing(solid, SKPath.ParseSvgPathData(cells[3]));
        });
    }

    static float Number(Match match, int group) => float.Parse(match.Groups[group].Value, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"O\(([-\d.]+),([-\d.]+),([-\d.]+)\)")]
    private static partial Regex Circle();

    [GeneratedRegex(@"R\(([-\d.]+),([-\d.]+),([-\d.]+),([-\d.]+)\)")]
    private static partial Regex Rectangle();
}
