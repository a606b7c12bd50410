using Morvane.Engine;

namespace QProject;

// A bundle is asked for by the name of its file, such as "EventBundles.qxobj". Where that lies follows from what came with the game.
public sealed partial class DownloadManager
{
    /// <summary>Every desktop gets the same bundles.</summary>
    const BuildPlatform curPlatform = BuildPlatform.Standalones;

    static readonly PerRun<string> manualUrl = new(() => "");

    readonly CWConfiger cwConfiger = Read<CWConfiger>("Asb_CW/CWConfiger");
    readonly CWUrls cwUrl = Read<CWUrls>("Urls");
    string? downloadRootUrl;

    /// <summary>Empty as long as no content server is set.</summary>
    string initRootUrl() => manualUrl.Value != "" ? CWUtility.InterpretPath(manualUrl.Value, curPlatform)
        : cwUrl.downloadFromOutput ? cwUrl.GetInterpretedOutputPath(curPlatform)
        : CWUrls.GetInterpretedDownloadUrl();

    /// <summary>The whole address of a bundle's file; without a content server the file's name has to do.</summary>
    public string formatUrl(string url)
    {
        downloadRootUrl ??= initRootUrl();
        if (downloadRootUrl == "" || isAbsoluteUrl(url) || !Uri.TryCreate(downloadRootUrl.TrimEnd('/') + "/", UriKind.Absolute, out var root))
            return url;
        return new Uri(root, url).AbsoluteUri;
    }

    /// <summary>Whether an address names its server itself.</summary>
    public static bool isAbsoluteUrl(string url) => Uri.TryCreate(url, UriKind.Absolute, out _);

    public bool isBundleUrl(string url) => Path.GetExtension(url).Equals("." + cwConfiger.bundleSuffix, StringComparison.OrdinalIgnoreCase);

    /// <summary>The bundle's name.</summary>
    public string stripBundleSuffix(string url) =>
        url.Contains(cwConfiger.bundleSuffix, StringComparison.Ordinal) ? url[..^(cwConfiger.bundleSuffix.Length + 1)] : url;

    string FileOf(string bundle) => $"{bundle}.{cwConfiger.bundleSuffix}";
}
