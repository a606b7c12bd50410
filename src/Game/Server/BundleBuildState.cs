namespace QProject;

/// <summary>How a bundle of the content server was built.</summary>
public sealed class BundleBuildState
{
    public string bundleName = "";
    /// <summary>Bytes of its file.</summary>
    public long size;
}
