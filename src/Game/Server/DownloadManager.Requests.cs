using Morvane.Engine;

namespace QProject;

// Whoever wants a bundle waits for it. In each frame the waiting list is gone through, the most urgent first.
public sealed partial class DownloadManager
{
    /// <summary>A bundle that somebody wants.</summary>
    /// <param name="requestString">The name of its file.</param>
    /// <param name="url">Its whole address.</param>
    /// <param name="priority">The larger, the more urgent.</param>
    public sealed record WWWRequest(string requestString, string url, int priority);

    readonly List<WWWRequest> waitingRequests = [];
    readonly Dictionary<string, WWWRequest> succeedRequest = [], failedRequest = [];

    /// <summary>Asks for a bundle, and for those that it needs before it.</summary>
    public void StartDownload(string url, int priority = 0)
    {
        foreach (string file in getDependList(stripBundleSuffix(url)).Select(FileOf).Append(url))
        {
            failedRequest.Remove(formatUrl(file));
            addRequestToWaitingList(new WWWRequest(file, formatUrl(file), priority));
        }
    }

    /// <summary>Behind all that are as urgent. A bundle waits once; what it was last asked for with counts.</summary>
    void addRequestToWaitingList(WWWRequest request)
    {
        if (waitingRequests.Contains(request))
            return;
        waitingRequests.RemoveAll(other => other.url == request.url);
        int place = waitingRequests.FindIndex(other => other.priority < request.priority);
        waitingRequests.Insert(place < 0 ? waitingRequests.Count : place, request);
    }

    /// <summary>Whether a bundle is on its way.</summary>
    public bool IsDownloadBundle(string url) => waitingRequests.Exists(request => request.requestString == url);

    public void StopDownload(string url) => waitingRequests.RemoveAll(request => request.requestString == url);

    /// <summary>Waits for a bundle before it is taken: a download ends in a later frame.</summary>
    public Wait WaitDownload(string url)
    {
        StartDownload(url);
        return Wait.Until(() => !IsDownloadBundle(url));
    }

    protected override void OnFrame()
    {
        foreach (var request in waitingRequests)
        {
            bool isThere = FinishedDownloads.ContainsKey(request.requestString) && isBundleDependenciesReady(stripBundleSuffix(request.requestString));
            (isThere ? succeedRequest : failedRequest)[request.url] = request;
            Trace.Event("download", $"of={request.url} there={isThere}");
        }
        waitingRequests.Clear();
    }

    /// <summary>All that a bundle needs has arrived.</summary>
    bool isBundleDependenciesReady(string bundleName) => getDependList(bundleName).TrueForAll(parent => succeedRequest.ContainsKey(formatUrl(FileOf(parent))));
}
