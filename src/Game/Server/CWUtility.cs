using System.Text.RegularExpressions;
using Morvane.Engine;

namespace QProject;

/// <summary>Resolves the paths of bundles.</summary>
public static partial class CWUtility
{
    [GeneratedRegex(@"\$\((\w+)\)")]
    private static partial Regex Variable { get; }

    /// <summary>Replaces the variables in a path: "$(Platform)/new" becomes "Standalones/new" on a desktop.</summary>
    public static string InterpretPath(string origPath, BuildPlatform platform) => Variable.Replace(origPath, variable => variable.Groups[1].Value switch
    {
        "DataPath" or "StreamingAssetsPath" => Resources.Folder,
        "PersistentDataPath" => Device.Folder,
        "Platform" => platform.ToString(),
        var name => Unknown(name),
    });

    static string Unknown(string name)
    {
        Log.Error($"Cannot solve enviroment var {name}");
        return "";
    }
}
