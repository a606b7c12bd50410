using System.Buffers;
using System.Text;

namespace Morvane.Engine;

/// <summary>
/// What lies under content/, by exact path without extension. Names may hold dots, and either kind of slash parts folders. A
/// missing resource answers null and is logged once. The methods for each kind of resource lie beside that kind.
/// </summary>
public static partial class Resources
{
    static readonly PerRun<string> folder = new(FindFolder);
    static readonly PerRun<Dictionary<string, string>> secondNames = new(ReadSecondNames);
    static readonly ResourceCache<string> texts = new((_, file) => ReadText(file), ".tsv", ".txt", ".xml", ".json");

    /// <summary>The content folder: beside the program, or in a folder above it.</summary>
    public static string Folder
    {
        get => folder.Value;
        set => folder.Value = value;
    }

    /// <summary>A text of any ending, without byte-order mark.</summary>
    public static string? Text(string path) => texts.Get(path);

    /// <summary>A file of UTF-8, read in one piece into lent memory: half the work of <see cref="File.ReadAllText(string)"/>.</summary>
    public static string ReadText(string file)
    {
        using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite, bufferSize: 0);
        byte[] bytes = ArrayPool<byte>.Shared.Rent((int)stream.Length);
        int count = stream.ReadAtLeast(bytes, (int)stream.Length, throwOnEndOfStream: false);
        string text = Encoding.UTF8.GetString(bytes, 0, count).TrimStart('\uFEFF');
        ArrayPool<byte>.Shared.Return(bytes);
        return text;
    }

    /// <summary>Lets go of everything that was loaded and that nobody holds any more, and collects garbage.</summary>
    public static void ReleaseUnused() => ResourceCache.ReleaseUnused();

    /// <summary>The file of a resource with one of these endings; null when there is none.</summary>
    public static string? FindFile(string path, params ReadOnlySpan<string> endings)
    {
        path = RealPath(path);
        if (path.Length == 0 || path.Split('/').Contains(".."))
            return null;
        string file = Path.Combine(Folder, path);
        foreach (string ending in endings)
            if (File.Exists(file + ending))
                return file + ending;
        return null;
    }

    /// <summary>A file as messages name it: from the folder that holds content/.</summary>
    internal static string ShortName(string file) =>
        Path.GetRelativePath(Path.GetDirectoryName(Folder)!, file).Replace('\\', '/');

    /// <summary>The path with plain slashes.</summary>
    internal static string Normal(string path) => path.Contains('\\') ? path.Replace('\\', '/') : path;

    /// <summary>The path that a second name stands for, or the path itself.</summary>
    static string RealPath(string path)
    {
        path = Normal(path);
        return secondNames.Value.GetValueOrDefault(path, path);
    }

    static Dictionary<string, string> ReadSecondNames()
    {
        var names = new Dictionary<string, string>();
        string file = Path.Combine(Folder, "names.tsv");
        if (!File.Exists(file))
            return names;
        int line = 0;
        foreach (string row in File.ReadLines(file))
            if (++line > 1 && row.Length > 0)
                if (row.Split('\t') is [var name, var path, ..] && name.Length > 0 && path.Length > 0)
                    names[name] = path;
                else
                    Log.Error($"{ShortName(file)}:{line}: each line needs two columns, an alias and its path");
        return names;
    }

    /// <summary>Whether there is a content folder at all.</summary>
    internal static bool IsThere => LookForFolder() != null;

    static string FindFolder() => LookForFolder()
        ?? throw new DirectoryNotFoundException($"There is no content folder beside or above {AppContext.BaseDirectory}");

    static string? LookForFolder()
    {
        for (var place = new DirectoryInfo(AppContext.BaseDirectory); place != null; place = place.Parent)
            if (Directory.Exists(Path.Combine(place.FullName, "content")))
                return Path.Combine(place.FullName, "content");
        return null;
    }
}
