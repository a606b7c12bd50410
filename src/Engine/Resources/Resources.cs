using System.Buffers;
using System.Text;

namespace Morvane.Engine;

/// <summary>
/// Files below content/, by their exact path without extension. Names may contain dots, and both kinds of
/// slash separate folders. A missing resource returns null and is logged once. The methods for each kind of
/// resource are in the folder of that kind.
/// </summary>
public static partial class Resources
{
    static readonly PerRun<string> folder = new(FindFolder);
    static readonly PerRun<Dictionary<string, string>> aliases = new(ReadAliases);
    static readonly ResourceCache<string> texts = new((_, file) => ReadText(file), ".tsv", ".txt", ".xml", ".json");

    /// <summary>The content folder: in the program's folder, or in a folder above it.</summary>
    public static string Folder
    {
        get => folder.Value;
        set => folder.Value = value;
    }

    /// <summary>Returns the content of a .tsv, .txt, .xml or .json file, without its byte-order mark.</summary>
    public static string? Text(string path) => texts.Get(path);

    /// <summary>Reads a UTF-8 file into a pooled buffer, with half the work of <see cref="File.ReadAllText(string)"/>.</summary>
    public static string ReadText(string file)
    {
        using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite, bufferSize: 0);
        byte[] bytes = ArrayPool<byte>.Shared.Rent((int)stream.Length);
        int count = stream.ReadAtLeast(bytes, (int)stream.Length, throwOnEndOfStream: false);
        string text = Encoding.UTF8.GetString(bytes, 0, count).TrimStart('\uFEFF');
        ArrayPool<byte>.Shared.Return(bytes);
        return text;
    }

    /// <summary>Releases all loaded resources that are no longer referenced, and collects garbage.</summary>
    public static void ReleaseUnused() => ResourceCache.ReleaseUnused();

    /// <summary>Returns the file of a resource with one of these extensions; null if there is none.</summary>
    public static string? FindFile(string path, params ReadOnlySpan<string> extensions)
    {
        path = ResolveAlias(path);
        if (path.Length == 0 || path.Split('/').Contains(".."))
            return null;
        string file = Path.Combine(Folder, path);
        foreach (string extension in extensions)
            if (File.Exists(file + extension))
                return file + extension;
        return null;
    }

    /// <summary>The path of a file as messages show it: relative to the folder that contains content/.</summary>
    internal static string GetDisplayPath(string file) =>
        Path.GetRelativePath(Path.GetDirectoryName(Folder)!, file).Replace('\\', '/');

    /// <summary>The path with forward slashes.</summary>
    internal static string NormalizeSlashes(string path) => path.Contains('\\') ? path.Replace('\\', '/') : path;

    /// <summary>Returns the path that an alias stands for, or the path itself.</summary>
    static string ResolveAlias(string path)
    {
        path = NormalizeSlashes(path);
        return aliases.Value.GetValueOrDefault(path, path);
    }

    static Dictionary<string, string> ReadAliases()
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
                    Log.Error($"{GetDisplayPath(file)}:{line}: each line needs two columns, an alias and its path");
        return names;
    }

    /// <summary>Whether there is a content folder at all.</summary>
    internal static bool HasContentFolder => TryFindFolder() != null;

    static string FindFolder() => TryFindFolder()
        ?? throw new DirectoryNotFoundException($"There is no content folder beside or above {AppContext.BaseDirectory}");

    static string? TryFindFolder()
    {
        for (var directory = new DirectoryInfo(AppContext.BaseDirectory); directory != null; directory = directory.Parent)
            if (Directory.Exists(Path.Combine(directory.FullName, "content")))
                return Path.Combine(directory.FullName, "content");
        return null;
    }
}
