using System.Globalization;
using System.Numerics;
using YamlDotNet.Core;
using YamlDotNet.RepresentationModel;

namespace Morvane.Engine;

/// <summary>
/// One block of an effect file, read by key. It remembers which keys were read, so that
/// misspelt ones can be reported with their line.
/// </summary>
sealed class EffectBlock(YamlMappingNode node, IReadOnlyList<EffectBlock.Source> sources)
{
    /// <summary>A file and its whole content.</summary>
    public sealed record Source(string File, YamlNode Root);

    readonly IReadOnlyList<Source> sources = sources;
    readonly HashSet<string> asked = [];

    public static EffectBlock Load(string file)
    {
        var yaml = new YamlStream();
        using var text = System.IO.File.OpenText(file);
        try
        {
            yaml.Load(text);
        }
        catch (YamlException error)
        {
            throw new InvalidDataException($"line {error.Start.Line}: {error.Message}");
        }
        return yaml.Documents.Count > 0 && yaml.Documents[0].RootNode is YamlMappingNode node
            ? new EffectBlock(node, [new Source(file, node)])
            : throw new InvalidDataException("it contains no keys");
    }

    /// <summary>Returns this block with its missing keys taken from another one.</summary>
    public EffectBlock Over(EffectBlock other)
    {
        var all = new YamlMappingNode();
        foreach (var (key, value) in other.Pairs.Concat(Pairs))
            all.Children[key] = value;
        return new EffectBlock(all, [.. sources, .. other.sources]);
    }

    IEnumerable<KeyValuePair<YamlNode, YamlNode>> Pairs => node.Children;

    YamlNode? Child(string key)
    {
        asked.Add(key);
        return node.Children.TryGetValue(new YamlScalarNode(key), out var child) ? child : null;
    }

    public string Text(string key, string fallback = "") => (Child(key) as YamlScalarNode)?.Value ?? fallback;

    public bool Flag(string key) => Text(key) == "true";

    public float Number(string key, float fallback = 0) => Numbers(key, fallback)[0];

    public float[] Numbers(string key, params float[] fallback) => Child(key) switch
    {
        YamlSequenceNode { Children.Count: > 0 } list => [.. list.Children.Select(Parse)],
        YamlScalarNode value => [Parse(value)],
        null => fallback,
        var other => throw MakeException(other, $"{key} must be a number or a list of numbers"),
    };

    public Vector3 Vector(string key, Vector3 fallback = default)
    {
        var numbers = Numbers(key, fallback.X, fallback.Y, fallback.Z);
        return new Vector3(numbers[0], numbers.Length > 1 ? numbers[1] : 0, numbers.Length > 2 ? numbers[2] : 0);
    }

    /// <summary>Red, green, blue and alpha. Alpha is 1 by default.</summary>
    public Vector4 Colour(string key, Vector4 fallback) => Numbers(key) switch
    {
        [var red, var green, var blue] => new Vector4(red, green, blue, 1),
        [var red, var green, var blue, var cover] => new Vector4(red, green, blue, cover),
        [] => fallback,
        _ => throw MakeException(Child(key)!, $"{key} must be a list of red, green, blue and, optionally, opacity"),
    };

    public Spread Spread(string key, float fallback, float scale = 1)
    {
        var numbers = Numbers(key, fallback);
        return new Spread(numbers[0] * scale, numbers[^1] * scale);
    }

    public LifetimeCurve LifetimeCurve(string key, params float[] fallback) => new(Numbers(key, fallback));

    public T Choice<T>(string key, T fallback) where T : struct, Enum =>
        Child(key) is not { } child ? fallback
        : Enum.TryParse<T>((child as YamlScalarNode)?.Value, ignoreCase: true, out var value) ? value
        : throw MakeException(child, $"{key} must be one of {string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant()}");

    public EffectBlock? Block(string key) => Child(key) is YamlMappingNode child ? new EffectBlock(child, sources) : null;

    public IEnumerable<EffectBlock> List(string key) => Child(key) switch
    {
        YamlSequenceNode list => list.Children.Select(item => item is YamlMappingNode block
            ? new EffectBlock(block, sources)
            : throw MakeException(item, $"each item of {key} must be a block of keys")),
        null => [],
        var other => throw MakeException(other, $"{key} must be a list"),
    };

    /// <summary>Reports keys that were never read.</summary>
    public void ReportUnknown()
    {
        foreach (var (key, _) in Pairs)
            if (key is YamlScalarNode { Value: { } name } && !asked.Contains(name))
                Log.ErrorOnce($"{PlaceOf(key)}: effects have no key {name}");
    }

    public InvalidDataException MakeException(string key, string what) => MakeException(Child(key) ?? node, what);

    InvalidDataException MakeException(YamlNode place, string what) => new($"{PlaceOf(place)}: {what}");

    /// <summary>Returns the file and line of a node, which may have been inherited from another file.</summary>
    string PlaceOf(YamlNode place)
    {
        var source = sources.FirstOrDefault(source => source.Root.AllNodes.Contains(place, ReferenceEqualityComparer.Instance));
        return $"{Path.GetFileName(source?.File)}:{place.Start.Line}";
    }

    float Parse(YamlNode value) =>
        float.TryParse((value as YamlScalarNode)?.Value, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
            ? number
            : throw MakeException(value, $"{value} is no number");
}
