namespace QProject;

/// <summary>Locations of the bundles: the content server, or the output folder of a local build.</summary>
public sealed class CWUrls
{
    /// <summary>Folder suffix of the bundles with smaller textures, for slow devices.</summary>
    const string dynamicEventDataSubfix = "_lowres";

    /// <summary>
    /// Output folders of local builds, by the name of a <see cref="BuildPlatform"/>. They may
    /// contain variables such as "$(DataPath)".
    /// </summary>
    public Dictionary<string, string> outputs = [];

    /// <summary>Whether to use the bundles of a local build instead of the server's.</summary>
    public bool downloadFromOutput;

    /// <summary>Returns an empty text if no content server is set.</summary>
    public static string GetInterpretedDownloadUrl()
    {
        string variant = DeviceInfo.instance.performanceLevel == DeviceInfo.PerformanceLevel.Low ? dynamicEventDataSubfix : "";
        return NetworkInfos.CDN_SERVER == "" ? "" : $"https://{NetworkInfos.CDN_SERVER}{EventStatics.dynamicEventDataRootFolder}{variant}";
    }

    public string GetInterpretedOutputPath(BuildPlatform platform) => CWUtility.InterpretPath(outputs.GetValueOrDefault(platform.ToString(), ""), platform);
}
