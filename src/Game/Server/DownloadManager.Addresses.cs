using Morvane.Engine;

namespace QProject;

// A bundle is requested by its file name, such as "EventBundles.qxobj". Its location
// comes from files that are part of the game.
public sealed partial class DownloadManager
{
    /// <summary>All desktop systems use the same bundles.</summary>
    const BuildPlatform curPlatform = BuildPlatform.Standalones;

    static readonly PerRun<string> manualUrl = new(() => "");

    readonly CWConfiger cwConfiger = ReadJson<CWConfiger>("Asb_CW/CWConfiger");
    readonly CWUrls cwUrl = ReadJson<CWUrls>("Urls");
    string? downloadRootUrl;

    /// <summary>Returns an empty text if no content server is set.</summary>
    string initRootUrl() => manualUrl.Value != "" ? CWUtility.InterpretPath(manualUrl.Value, curPlatform)
        : cwUrl.downloadFromOutput ? cwUrl.GetInterpretedOutputPath(curPlatform)
        : CWUrls.GetInterpretedDownloadUrl();

    /// <summary>Returns the full address of a bundle's file, or only the file name without a content server.</summary>
    public string formatUrl(string url)
    {
        downloadRootUrl ??= initRootUrl();
        if (downloadRootUrl == "" || isAbsoluteUrl(url) || !Uri.TryCreate(downloadRootUrl.TrimEnd('/') + "/", UriKind.Absolute, out var root))
            return url;
        return new Uri(root, url).AbsoluteUri;
    }

    /// <summary>Whether an address is absolute.</summary>
    public static bool isAbsoluteUrl(string url) => Uri.TryCreate(url, UriKind.Absolute, out _);

    public bool isBundleUrl(string url) => Path.GetExtension(url).Equals("." + cwConfiger.bundleSuffix, StringComparison.OrdinalIgnoreCase);

    /// <summary>Returns the name without the extension.</summary>
    public string stripBundleSuffix(string url) =>
        url.Contains(cwConfiger.bundleSuffix, StringComparison.Ordinal) ? url[..^(cwConfiger.bundleSuffix.Length + 1)] : url;

    string GetFileName(string bundle) => $"{bundle}.{cwConfiger.bundleSuffix}";
}
