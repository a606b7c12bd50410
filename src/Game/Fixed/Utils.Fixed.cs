using Morvane.Engine;

namespace GFramework;

public static partial class Utils
{
    /// <summary>Returns the first object below this one whose name matches. Each object is checked before its children.</summary>
    public static Transform? FindChildByName(Transform parent, string name, StringMatchOptions options = StringMatchOptions.Full)
    {
        foreach (var child in parent)
            if ((Fits(child.Name, name, options) ? child : FindChildByName(child, name, options)) is { } found)
                return found;
        return null;
    }

    /// <summary>Returns all objects below this one whose names match, parents first.</summary>
    public static List<Transform> FindChildrenByName(Transform parent, string name, StringMatchOptions options = StringMatchOptions.Full) =>
        GetChildrenRecursive(parent).FindAll(child => Fits(child.Name, name, options));

    public static List<Transform> GetChildrenRecursive(Transform parent)
    {
        var found = parent.GetComponentsInChildren<Transform>(includeInactive: true);
        found.Remove(parent);
        return found;
    }

    static bool Fits(string name, string wanted, StringMatchOptions options)
    {
        var comparison = options.HasFlag(StringMatchOptions.IgnoreCase) ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
        return options.HasFlag(StringMatchOptions.StartWith) ? name.StartsWith(wanted, comparison)
            : options.HasFlag(StringMatchOptions.EndWith) ? name.EndsWith(wanted, comparison)
            : name.Equals(wanted, comparison);
    }

    /// <summary>Returns the path from the root to this object, with a slash before each name; empty for null.</summary>
    public static string GetGameObjectFullName(SceneObject? thing) => GetGameObjectRelativeName(thing, null);

    /// <summary>Returns the path from the root to an object. For a component, its type follows.</summary>
    public static string GetObjectFullName(Destroyable? thing) => thing switch
    {
        Component component => $"{GetGameObjectFullName(component.SceneObject)}|{component.GetType().Name}",
        SceneObject place => GetGameObjectFullName(place),
        _ => "",
    };

    /// <summary>
    /// Returns the path from another object down to this one. If the other is not above it,
    /// the path starts with a slash at the root.
    /// </summary>
    public static string GetGameObjectRelativeName(SceneObject? thing, SceneObject? relativeTo)
    {
        string path = "";
        for (var place = thing.OrNull()?.Transform; place != null; place = place.Parent)
        {
            if (place.SceneObject == relativeTo)
                return path;
            path = path == "" ? place.Name : $"{place.Name}/{path}";
        }
        return path == "" ? "" : "/" + path;
    }
}
