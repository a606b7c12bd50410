namespace QProject;

/// <summary>Build information of a bundle on the content server.</summary>
public sealed class BundleBuildState
{
    public string bundleName = "";
    /// <summary>File size in bytes.</summary>
    public long size;
}
