namespace QProject;

/// <summary>A bundle on the content server.</summary>
public sealed class BundleData
{
    /// <summary>Name without the extension.</summary>
    public string name = "";
    /// <summary>The bundle that must be loaded first; empty for none.</summary>
    public string parent = "";
}
