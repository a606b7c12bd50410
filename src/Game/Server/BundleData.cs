namespace QProject;

/// <summary>A bundle of the content server.</summary>
public sealed class BundleData
{
    /// <summary>Without its ending.</summary>
    public string name = "";
    /// <summary>The bundle that must be there before it; empty for none.</summary>
    public string parent = "";
}
