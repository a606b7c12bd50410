using System.Globalization;
using System.Text.Json.Nodes;
using Morvane.Engine;
using XQSDK;
using HttpClient = QProject.HttpClient;

namespace AppBundle;

/// <summary>
/// Receives the progress of downloads of parts of the game. The downloader sends texts to this object by its name.
/// </summary>
public sealed class AppBundleUtilsListener : Component
{
    static readonly PerRun<long> lastName = new(() => 0);

    /// <summary>Receives the name of the part, its state and a message.</summary>
    public Action<string, AppBundleDownloadStatus, string>? callback;

    public static AppBundleUtilsListener newListener(Action<string, AppBundleDownloadStatus, string> callback)
    {
        // Listeners created at the same time need different names.
        lastName.Value = Math.Max(lastName.Value + 1, Clock.LocalNow.Ticks);
        string name = $"____appbundel_listener____{lastName.Value.ToString(CultureInfo.InvariantCulture)}";
        var listener = new SceneObject(name).AddComponent<AppBundleUtilsListener>();
        listener.callback = callback;
        return listener;
    }

    protected override void OnCreated() => SceneObject.KeepAcrossScenes = true;

    /// <summary>Ignores texts that do not contain the name of a part and its state.</summary>
    [Message]
    public void OnMessage(string data)
    {
        if (string.IsNullOrEmpty(data) || HttpClient.ReadJson(data) is not JsonObject report)
            return;
        string name = report.optString("packName", "");
        int code = report.optInt("code", -1);
        if (code >= 0 && name != "")
            callback?.Invoke(name, (AppBundleDownloadStatus)code, report.optString("msg", ""));
    }
}
