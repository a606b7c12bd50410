namespace QProject;

/// <summary>An entry of an asset list.</summary>
public sealed class AsbAssetPath
{
    /// <summary>The asset's file name with its ending.</summary>
    public string assetName = "";

    /// <summary>The folders that hold a file of that name; the first is the one used.</summary>
    public List<string> assetPath = [];
}
