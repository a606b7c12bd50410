using YamlDotNet.Core;

namespace Morvane.Engine;

public static partial class Resources
{
    static readonly ResourceCache<Markers> markers = new(ReadMarkers, ".yaml");

    /// <summary>Returns the marker file at a path: data about a place, a table of portraits or another asset.</summary>
    public static Markers? Markers(string path) => markers.Get(path);

    static Markers ReadMarkers(string path, string file)
    {
        try
        {
            return Engine.Markers.Load(file);
        }
        catch (YamlException error)
        {
            throw new InvalidDataException($"line {error.Start.Line}: {error.Message}");
        }
    }
}
