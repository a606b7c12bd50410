using System.Globalization;
using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A sprite atlas: an image with many named sprites. All atlases are listed in <c>Pictures/atlases/atlas.tsv</c>.
/// </summary>
public sealed class Atlas
{
    const string Folder = "Pictures/atlases/";

    static readonly PerRun<Dictionary<string, Atlas>> all = new(Load);
    static readonly PerRun<Dictionary<string, Atlas>> bySprite = new(() => all.Value.Values
        .SelectMany(atlas => atlas.sprites.Keys.Select(sprite => (sprite, atlas)))
        .DistinctBy(pair => pair.sprite).ToDictionary(pair => pair.sprite, pair => pair.atlas));

    static readonly PerRun<string> eventSuffix = new(() => "");

    readonly Dictionary<string, AtlasSprite> sprites = [];

    public string Name { get; }

    public AtlasSprite? this[string sprite] => sprites.GetValueOrDefault(sprite);

    Atlas(string name) => Name = name;

    /// <summary>
    /// Name suffix of the sprites for a special event: a sprite with it replaces the one without. Empty for none.
    /// </summary>
    public static string EventSuffix { get => eventSuffix.Value; set => eventSuffix.Value = value; }

    /// <summary>Returns the sprite to show for a name, with <see cref="EventSuffix"/> considered; null if there is none.</summary>
    internal static AtlasSprite? Find(string sprite) => (EventSuffix == "" ? null : FindExact(sprite + EventSuffix)) ?? FindExact(sprite);

    static AtlasSprite? FindExact(string sprite) => FindContaining(sprite)?[sprite];

    /// <summary>Starts loading the image, so that it is ready when its sprites are first shown.</summary>
    public void Prepare()
    {
        if (sprites.Count > 0)
            Resources.AtlasTexture(sprites.Values.First().ImagePath)?.Prepare();
    }

    /// <summary>Returns the atlas that contains a sprite; null if there is none.</summary>
    public static Atlas? FindContaining(string sprite) => bySprite.Value.GetValueOrDefault(sprite);

    static Dictionary<string, Atlas> Load()
    {
        var atlases = new Dictionary<string, Atlas>();
        if (Resources.Text(Folder + "atlas") is not { } table)
            return atlases;
        int lineNumber = 0;
        foreach (string line in table.Split('\n'))
        {
            if (++lineNumber == 1 || string.IsNullOrWhiteSpace(line))
                continue;
            try
            {
                Add(atlases, line.TrimEnd('\r').Split('\t'));
            }
            catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
            {
                Log.Error($"{Folder}atlas.tsv:{lineNumber}: {error.Message}");
            }
        }
        return atlases;
    }

    /// <param name="cells">Sprite, image file, x, y, width and height in pixels, width and height in units, tint.</param>
    static void Add(Dictionary<string, Atlas> atlases, string[] cells)
    {
        string name = Path.GetFileNameWithoutExtension(cells[1]);
        if (!atlases.TryGetValue(name, out var atlas))
            atlases[name] = atlas = new Atlas(name);
        float ParseNumber(int cell) => float.Parse(cells[cell], CultureInfo.InvariantCulture);
        var tint = cells[8] == "own" ? Color.White
            : Palette.TryParse(cells[8], out var colour) ? colour
            : throw new FormatException($"{cells[8]} is no colour");
        atlas.sprites[cells[0]] = new AtlasSprite(cells[0], Folder + name, new Vector4(ParseNumber(2), ParseNumber(3), ParseNumber(4), ParseNumber(5)),
            new Vector2(ParseNumber(6), ParseNumber(7)), tint);
    }
}
