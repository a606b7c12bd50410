using Morvane.Engine;

namespace QProject;

/// <summary>Finds the text of a table: first in the asset lists, then in the event's bundle, then at the path itself.</summary>
static class TableSource
{
    /// <summary>Returns the text, or null if the chosen source does not have it. Other sources are not tried then.</summary>
    public static string? Find(string path)
    {
        string name = path[(path.LastIndexOf('/') + 1)..];
        if (Game.OrNull() is { } system)
        {
            string listedPath = system.GetAsb_binaryController_Path(name);
            if (listedPath == QSystem.noFindPath)
                listedPath = system.GetAsbAssetPath<string>(name);
            if (listedPath != QSystem.noFindPath)
                return Resources.Text(listedPath);
        }
        return BundleUtil.IsLoadFromBundle() && BundleUtil.abBundles!.Contains(name)
            ? BundleUtil.abBundles.Text(name)
            : Resources.Text(path);
    }
}
