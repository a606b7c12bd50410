namespace Morvane.Engine;

public static partial class Resources
{
    static readonly ResourceCache<Template> templates = new((path, _) => Engine.Template.Read(path), ".yaml");

    /// <summary>Returns the template of the object tree in the .yaml file at this path.</summary>
    public static Template? Template(string path) => templates.Get(path);

    /// <summary>
    /// Reloads a .yaml file that was saved. Existing objects change where the file did. If it is invalid, this is logged,
    /// and the game continues.
    /// </summary>
    internal static void Refresh(string path)
    {
        path = NormalizeSlashes(path);
        try
        {
            RefreshTemplates(path);
            RefreshEffects(path);
        }
        catch (Exception error)
        {
            Log.Error($"{path}.yaml cannot be reloaded: {error.Message}");
        }
    }

    static void RefreshTemplates(string path)
    {
        TemplatePlanner.RemoveFromCache(path);
        foreach (var template in templates.CachedResources.ToArray())
            if (template.Sources.Contains(path))
                template.Refresh();
        if (!templates.CachedResources.Any(template => template.Path == path))
            templates.Remove(path);                 // it could not be read before
    }
}
