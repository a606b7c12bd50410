using System.Globalization;
using System.Text.Json.Nodes;
using Morvane.Engine;
using XQSDK;
using HttpClient = QProject.HttpClient;

namespace AppBundle;

/// <summary>Hears how the delivery of parts of the game goes on. Whoever delivers them sends texts to this object by its name.</summary>
public sealed class AppBundleUtilsListener : Component
{
    static readonly PerRun<long> lastName = new(() => 0);

    /// <summary>Takes the part's name, how far it is, and a remark.</summary>
    public Action<string, AppBundleDownloadStatus, string>? callback;

    public static AppBundleUtilsListener newListener(Action<string, AppBundleDownloadStatus, string> callback)
    {
        // Two of one moment need two names.
        lastName.Value = Math.Max(lastName.Value + 1, Clock.LocalNow.Ticks);
        string name = $"____appbundel_listener____{lastName.Value.ToString(CultureInfo.InvariantCulture)}";
        var listener = new SceneObject(name).AddComponent<AppBundleUtilsListener>();
        listener.callback = callback;
        return listener;
    }

    protected override void OnCreated() => SceneObject.KeepAcrossScenes = true;

    /// <summary>What does not say which part it is about, and how far that is, is passed over.</summary>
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
