using YamlDotNet.Core;

namespace Morvane.Engine;

public static partial class Resources
{
    static readonly ResourceCache<YamlBlock> markers = new(ReadMarkers, ".yaml");

    /// <summary>Returns the marker file at a path: data about a place, a table of portraits or another asset.</summary>
    public static YamlBlock? Markers(string path) => markers.Get(path);

    static YamlBlock ReadMarkers(string path, string file)
    {
        try
        {
            return Engine.YamlBlock.Load(file);
        }
        catch (YamlException error)
        {
            throw new InvalidDataException($"line {error.Start.Line}: {error.Message}");
        }
    }
}
