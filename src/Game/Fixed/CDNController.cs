using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Packs of pictures from a server on one's own machine, for whoever makes them: a scene that is to have them holds this component.
/// The game's own scenes do without.
/// </summary>
public sealed class CDNController : SingletonMono<CDNController>
{
    /// <summary>The resource that says what was built.</summary>
    public string buildInfo = "";

    /// <summary>What the resource of built packs says; null before <see cref="LoadInfos"/>.</summary>
    [Runtime] public JsonNode? jsonInfo;

    /// <summary>Surfaces are being given their new pictures.</summary>
    [Runtime] public bool textureUpdating;

    /// <summary>How far each pack on its way has come, 0 to 1.</summary>
    [Runtime] public Dictionary<string, float> packDownloading = [];

    protected override void OnCreated() => SceneObject.KeepAcrossScenes = true;

    public void LoadInfos()
    {
        if (buildInfo != "" && Resources.Text(buildInfo) is { } text)
            jsonInfo = HttpClient.ReadJson(text);
    }

    /// <summary>The name of a picture in its pack: "Textures/Guns/AK 47.png" below "Textures/" is "Guns_AK_47".</summary>
    public static string GetResourceName(string path, string root)
    {
        string name = path[root.Length..];
        int end = name.LastIndexOf('.');
        return (end > 0 ? name[..end] : name).Replace('/', '_').Replace(' ', '_');
    }

    public bool isUpdating() => textureUpdating;

    public bool isDownloading() => packDownloading.Count > 0;

    /// <summary>1 for a pack that is there.</summary>
    public float getDownloadingProgress(string pack) => packDownloading.GetValueOrDefault(pack, 1);
}
