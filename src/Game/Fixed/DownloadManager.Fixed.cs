using Morvane.Engine;

namespace QProject;

public sealed partial class DownloadManager
{
    /// <summary>Another place for all bundles. It counts from the next start of this manager on.</summary>
    public static void SetManualUrl(string url)
    {
        if (IsInstanceValid())
            Log.Error("Cannot use SetManualUrl after accessed DownloadManager.Instance. Make sure call SetManualUrl before access to DownloadManager.Instance.");
        else
            manualUrl.Value = url;
    }

    /// <summary>Why there is no such bundle; null as long as nobody knows.</summary>
    public string? GetError(string url) => failedRequest.ContainsKey(formatUrl(url)) ? $"There is nothing at {formatUrl(url)}" : null;

    public void StopAll() => waitingRequests.Clear();
}
