namespace QProject;

/// <summary>Where bundles lie: on the content server, or where somebody has just built them.</summary>
public sealed class CWUrls
{
    /// <summary>Devices that can show little get smaller pictures.</summary>
    const string dynamicEventDataSubfix = "_lowres";

    /// <summary>Folders of new bundles by the name of a <see cref="BuildPlatform"/>, with places such as "$(DataPath)" in them.</summary>
    public Dictionary<string, string> outputs = [];

    /// <summary>The new bundles count, and not those of the server.</summary>
    public bool downloadFromOutput;

    /// <summary>Empty as long as no content server is set.</summary>
    public static string GetInterpretedDownloadUrl()
    {
        string variant = DeviceInfo.instance.performanceLevel == DeviceInfo.PerformanceLevel.Low ? dynamicEventDataSubfix : "";
        return NetworkInfos.CDN_SERVER == "" ? "" : $"https://{NetworkInfos.CDN_SERVER}{EventStatics.dynamicEventDataRootFolder}{variant}";
    }

    public string GetInterpretedOutputPath(BuildPlatform platform) => CWUtility.InterpretPath(outputs.GetValueOrDefault(platform.ToString(), ""), platform);
}
