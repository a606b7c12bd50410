using System.Globalization;
using System.Numerics;
using YamlDotNet.RepresentationModel;

namespace Morvane.Engine;

/// <summary>One block of a YAML file, read by key. A missing key gives the fallback.</summary>
public sealed class YamlBlock(YamlNode node)
{
    public static YamlBlock Load(string path)
    {
        var yaml = new YamlStream();
        using var text = File.OpenText(path);
        yaml.Load(text);
        return new YamlBlock(yaml.Documents[0].RootNode);
    }

    YamlNode? Child(string key) =>
        node is YamlMappingNode map && map.Children.TryGetValue(new YamlScalarNode(key), out var child) ? child : null;

    public bool Has(string key) => Child(key) != null;

    public string Text(string key, string fallback = "") => (Child(key) as YamlScalarNode)?.Value ?? fallback;

    public float Number(string key, float fallback = 0) => Child(key) is YamlScalarNode value ? Parse(value) : fallback;

    public float[] Numbers(string key) =>
        Child(key) is YamlSequenceNode list ? list.Children.Select(Parse).ToArray() : [];

    public string[] Texts(string key) =>
        Child(key) is YamlSequenceNode list ? list.Children.Select(item => ((YamlScalarNode)item).Value!).ToArray() : [];

    public Vector3 Vector(string key) => Numbers(key) is [var x, var y, var z] ? new Vector3(x, y, z) : Vector3.Zero;

    public IEnumerable<Vector3> Vectors(string key) => Child(key) is YamlSequenceNode list
        ? list.Children.Select(point => ((YamlSequenceNode)point).Children.Select(Parse).ToArray()).Select(p => new Vector3(p[0], p[1], p[2]))
        : [];

    public IEnumerable<YamlBlock> List(string key) =>
        Child(key) is YamlSequenceNode list ? list.Children.Select(item => new YamlBlock(item)) : [];

    public YamlBlock? Block(string key) => Child(key) is { } child ? new YamlBlock(child) : null;

    static float Parse(YamlNode value) => float.Parse(((YamlScalarNode)value).Value!, CultureInfo.InvariantCulture);
}
