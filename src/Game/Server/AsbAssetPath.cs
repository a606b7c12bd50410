namespace QProject;

/// <summary>An entry of an asset list.</summary>
public sealed class AsbAssetPath
{
    /// <summary>The asset's file name with its extension.</summary>
    public string assetName = "";

    /// <summary>Folders that contain a file of that name. The first one is used.</summary>
    public List<string> assetPath = [];
}
