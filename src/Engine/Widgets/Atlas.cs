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

    static readonly PerRun<string> dress = new(() => "");

    readonly Dictionary<string, AtlasSprite> sprites = [];

    public string Name { get; }

    public AtlasSprite? this[string sprite] => sprites.GetValueOrDefault(sprite);

    Atlas(string name) => Name = name;

    /// <summary>
    /// Name suffix of the sprites for a special event: a sprite with it replaces the one without. Empty for none.
    /// </summary>
    public static string Dress { get => dress.Value; set => dress.Value = value; }

    /// <summary>Returns the sprite to show for a name, with <see cref="Dress"/> considered; null if there is none.</summary>
    internal static AtlasSprite? Find(string sprite) => (Dress == "" ? null : Plain(sprite + Dress)) ?? Plain(sprite);

    static AtlasSprite? Plain(string sprite) => With(sprite)?[sprite];

    /// <summary>Starts loading the image, so that it is ready when its sprites are first shown.</summary>
    public void Prepare()
    {
        if (sprites.Count > 0)
            Resources.AtlasSheet(sprites.Values.First().Sheet)?.Prepare();
    }

    /// <summary>Returns the atlas that contains a sprite; null if there is none.</summary>
    public static Atlas? With(string sprite) => bySprite.Value.GetValueOrDefault(sprite);

    static Dictionary<string, Atlas> Load()
    {
        var atlases = new Dictionary<string, Atlas>();
        if (Resources.Text(Folder + "atlas") is not { } table)
            return atlases;
        int number = 0;
        foreach (string line in table.Split('\n'))
        {
            if (++number == 1 || string.IsNullOrWhiteSpace(line))
                continue;
            try
            {
                Add(atlases, line.TrimEnd('\r').Split('\t'));
            }
            catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
            {
                Log.Error($"{Folder}atlas.tsv:{number}: {error.Message}");
            }
        }
        return atlases;
    }

    static void Add(Dictionary<string, Atlas> atlases, string[] cells)
    {
        string name = Path.GetFileNameWithoutExtension(cells[1]);
        if (!atlases.TryGetValue(name, out var atlas))
            atlases[name] = atlas = new Atlas(name);
        float Number(int cell) => float.Parse(cells[cell], CultureInfo.InvariantCulture);
        var tint = cells[8] == "own" ? Color.White
            : Ink.TryParse(cells[8], out var colour) ? colour
            : throw new FormatException($"{cells[8]} is no colour");
        atlas.sprites[cells[0]] = new AtlasSprite(cells[0], Folder + name, new Vector4(Number(2), Number(3), Number(4), Number(5)),
            new Vector2(Number(6), Number(7)), tint);
    }
}
