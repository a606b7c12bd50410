namespace QProject;

/// <summary>Build settings of the content server's bundles.</summary>
public sealed class CWConfiger
{
    /// <summary>File extension of the bundles, without the dot.</summary>
    public string bundleSuffix = "assetBundle";
}
