using Morvane.Engine;

namespace QProject;

public sealed partial class DownloadManager
{
    public static DownloadManager Instance => instance;

    /// <summary>Sets another address for all bundles. This must happen before the first access to the manager.</summary>
    public static void SetManualUrl(string url)
    {
        if (IsInstanceValid())
            Log.Error("Cannot use SetManualUrl after accessed DownloadManager.Instance. Make sure call SetManualUrl before access to DownloadManager.Instance.");
        else
            manualUrl.Value = url;
    }

    /// <summary>Returns why a download failed; null if it did not fail.</summary>
    public string? GetError(string url) => failedRequest.ContainsKey(formatUrl(url)) ? $"There is nothing at {formatUrl(url)}" : null;

    public void StopAll() => waitingRequests.Clear();
}
