using Morvane.Engine;

namespace QProject;

/// <summary>Finds the text of a table: the asset lists come first, then the event's bundle, then the path itself.</summary>
static class TableSource
{
    /// <summary>The text, or null when the place that was chosen does not hold it: no other place is tried then.</summary>
    public static string? Find(string path)
    {
        string name = path[(path.LastIndexOf('/') + 1)..];
        if (Game.OrNull() is { } system)
        {
            string listed = system.GetAsb_binaryController_Path(name);
            if (listed == QSystem.noFindPath)
                listed = system.GetAsbAssetPath<string>(name);
            if (listed != QSystem.noFindPath)
                return Resources.Text(listed);
        }
        return BundleUtil.IsLoadFromBundle() && BundleUtil.abBundles!.Contains(name)
            ? BundleUtil.abBundles.Text(name)
            : Resources.Text(path);
    }
}
