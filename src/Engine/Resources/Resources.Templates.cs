namespace Morvane.Engine;

public static partial class Resources
{
    static readonly ResourceCache<Template> templates = new((path, _) => Engine.Template.Read(path), ".yaml");

    /// <summary>Returns the template of the object tree in the .yaml file at this path.</summary>
    public static Template? Template(string path) => templates.Get(path);

    /// <summary>Reloads a .yaml file that was saved. Existing objects change where the file did.</summary>
    internal static void Refresh(string path)
    {
        path = NormalizeSlashes(path);
        TemplatePlanner.RemoveFromCache(path);
        foreach (var template in templates.CachedResources.ToArray())
            if (template.Sources.Contains(path))
                template.Refresh();
        if (!templates.CachedResources.Any(template => template.Path == path))
            templates.Remove(path);                 // it could not be read before
        RefreshEffects(path);
    }
}
