using System.Globalization;
using System.Numerics;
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
    readonly HashSet<string> readKeys = [];

    public static EffectBlock Load(string file)
    {
        try
        {
            var root = new TemplateFile("", file).Root;
            return new EffectBlock(root, [new Source(file, root)]);
        }
        catch (ContentException mistake)
        {
            // It may be another file than the one that is being read.
            throw new InvalidDataException($"{Path.GetFileName(file)}:{mistake.Line}: {mistake.Message}");
        }
    }

    /// <summary>Returns this block with its missing keys taken from another one.</summary>
    public EffectBlock WithFallback(EffectBlock other)
    {
        var all = new YamlMappingNode();
        foreach (var (key, value) in other.Pairs.Concat(Pairs))
            all.Children[key] = value;
        return new EffectBlock(all, [.. sources, .. other.sources]);
    }

    IEnumerable<KeyValuePair<YamlNode, YamlNode>> Pairs => node.Children;

    YamlNode? Child(string key)
    {
        readKeys.Add(key);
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
        var other => throw CreateException(other, $"{key} must be a number or a list of numbers"),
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
        [var red, var green, var blue, var alpha] => new Vector4(red, green, blue, alpha),
        [] => fallback,
        _ => throw CreateException(Child(key)!, $"{key} must be a list of red, green, blue and, optionally, opacity"),
    };

    public RandomRange Range(string key, float fallback, float scale = 1)
    {
        var numbers = Numbers(key, fallback);
        return new RandomRange(numbers[0] * scale, numbers[^1] * scale);
    }

    public LifetimeCurve LifetimeCurve(string key, params float[] fallback) => new(Numbers(key, fallback));

    public T Choice<T>(string key, T fallback) where T : struct, Enum =>
        Child(key) is not { } child ? fallback
        : Enum.TryParse<T>((child as YamlScalarNode)?.Value, ignoreCase: true, out var value) ? value
        : throw CreateException(child, $"{key} must be one of {string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant()}");

    public EffectBlock? Block(string key) => Child(key) switch
    {
        YamlMappingNode child => new EffectBlock(child, sources),
        null => null,
        var other => throw CreateException(other, $"{key} must be a block of keys"),
    };

    public IEnumerable<EffectBlock> List(string key) => Child(key) switch
    {
        YamlSequenceNode list => list.Children.Select(item => item is YamlMappingNode block
            ? new EffectBlock(block, sources)
            : throw CreateException(item, $"each item of {key} must be a block of keys")),
        null => [],
        var other => throw CreateException(other, $"{key} must be a list"),
    };

    /// <summary>Reports keys that were never read.</summary>
    public void ReportUnknown()
    {
        foreach (var (key, _) in Pairs)
            if (key is YamlScalarNode { Value: { } name } && !readKeys.Contains(name))
                Log.ErrorOnce($"{GetLocation(key)}: effects have no key {name}");
    }

    public InvalidDataException CreateException(string key, string what) => CreateException(Child(key) ?? node, what);

    InvalidDataException CreateException(YamlNode yamlNode, string what) => new($"{GetLocation(yamlNode)}: {what}");

    /// <summary>Returns the file and line of a node, which may have been inherited from another file.</summary>
    string GetLocation(YamlNode yamlNode)
    {
        var source = sources.FirstOrDefault(source => source.Root.AllNodes.Contains(yamlNode, ReferenceEqualityComparer.Instance));
        return $"{Path.GetFileName(source?.File)}:{yamlNode.Start.Line}";
    }

    float Parse(YamlNode value) =>
        float.TryParse((value as YamlScalarNode)?.Value, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
            ? number
            : throw CreateException(value, $"{value} is no number");
}
