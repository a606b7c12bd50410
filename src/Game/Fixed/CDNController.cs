using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Texture packs from a local server, for the developers who create them. A scene that uses them needs this
/// component. The game's own scenes do not have it.
/// </summary>
public sealed class CDNController : SingletonMono<CDNController>
{
    /// <summary>The resource that describes the built packs.</summary>
    public string buildInfo = "";

    /// <summary>Content of the resource with the built packs; null before <see cref="LoadInfos"/>.</summary>
    [Runtime] public JsonNode? jsonInfo;

    /// <summary>Whether new textures are being applied to models.</summary>
    [Runtime] public bool textureUpdating;

    /// <summary>Progress of each pack that is being downloaded, 0 to 1.</summary>
    [Runtime] public Dictionary<string, float> packDownloading = [];

    protected override void OnCreated() => SceneObject.KeepAcrossScenes = true;

    public void LoadInfos()
    {
        if (buildInfo != "" && Resources.Text(buildInfo) is { } text)
            jsonInfo = HttpClient.ReadJson(text);
    }

    /// <summary>Returns the name of a texture in its pack: "Textures/Guns/AK 47.png" below "Textures/" is "Guns_AK_47".</summary>
    public static string GetResourceName(string path, string root)
    {
        string name = path[root.Length..];
        int end = name.LastIndexOf('.');
        return (end > 0 ? name[..end] : name).Replace('/', '_').Replace(' ', '_');
    }

    public bool isUpdating() => textureUpdating;

    public bool isDownloading() => packDownloading.Count > 0;

    /// <summary>Returns 1 if the pack is not being downloaded.</summary>
    public float getDownloadingProgress(string pack) => packDownloading.GetValueOrDefault(pack, 1);
}
