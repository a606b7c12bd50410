using Morvane.Engine;

namespace QProject;

// Requested bundles wait in a queue, which is processed in each frame, the highest priority first.
public sealed partial class DownloadManager
{
    /// <summary>A request for a bundle.</summary>
    /// <param name="requestString">The file name.</param>
    /// <param name="url">The full address.</param>
    /// <param name="priority">Higher values come first.</param>
    public sealed record WWWRequest(string requestString, string url, int priority);

    readonly List<WWWRequest> waitingRequests = [];
    readonly Dictionary<string, WWWRequest> succeedRequest = [], failedRequest = [];

    /// <summary>Requests a bundle and its dependencies.</summary>
    public void StartDownload(string url, int priority = 0)
    {
        foreach (string file in getDependList(stripBundleSuffix(url)).Select(GetFileName).Append(url))
        {
            failedRequest.Remove(formatUrl(file));
            addRequestToWaitingList(new WWWRequest(file, formatUrl(file), priority));
        }
    }

    /// <summary>Adds a request behind those of the same priority. It replaces an earlier one for the same bundle.</summary>
    void addRequestToWaitingList(WWWRequest request)
    {
        if (waitingRequests.Contains(request))
            return;
        waitingRequests.RemoveAll(other => other.url == request.url);
        int index = waitingRequests.FindIndex(other => other.priority < request.priority);
        waitingRequests.Insert(index < 0 ? waitingRequests.Count : index, request);
    }

    /// <summary>Whether a bundle is still in the queue.</summary>
    public bool IsDownloadBundle(string url) => waitingRequests.Exists(request => request.requestString == url);

    public void StopDownload(string url) => waitingRequests.RemoveAll(request => request.requestString == url);

    /// <summary>Requests a bundle and waits for the result, which comes in a later frame.</summary>
    public Wait WaitDownload(string url)
    {
        StartDownload(url);
        return Wait.Until(() => !IsDownloadBundle(url));
    }

    protected override void OnFrame()
    {
        foreach (var request in waitingRequests)
        {
            bool isDownloaded = FinishedDownloads.ContainsKey(request.requestString) && isBundleDependenciesReady(stripBundleSuffix(request.requestString));
            (isDownloaded ? succeedRequest : failedRequest)[request.url] = request;
            Trace.Event("download", $"of={request.url} there={isDownloaded}");
        }
        waitingRequests.Clear();
    }

    /// <summary>Whether all dependencies of a bundle have been downloaded.</summary>
    bool isBundleDependenciesReady(string bundleName) =>
        getDependList(bundleName).TrueForAll(parent => succeedRequest.ContainsKey(formatUrl(GetFileName(parent))));
}
