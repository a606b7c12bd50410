namespace QProject;

/// <summary>How the content server's bundles were built.</summary>
public sealed class CWConfiger
{
    /// <summary>The ending of their files, without the dot.</summary>
    public string bundleSuffix = "assetBundle";
}
