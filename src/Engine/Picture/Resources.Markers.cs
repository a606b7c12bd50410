using YamlDotNet.Core;

namespace Morvane.Engine;

public static partial class Resources
{
    static readonly ResourceCache<Markers> markers = new(ReadMarkers, ".yaml");

    /// <summary>The marker file at a path: what a place, a table of portraits or another piece of art says of itself.</summary>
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
