using Morvane.Engine;

namespace GFramework;

public static partial class Utils
{
    /// <summary>The first object below this one whose name fits, each before its children.</summary>
    public static Transform? FindChildByName(Transform parent, string name, StringMatchOptions options = StringMatchOptions.Full)
    {
        foreach (var child in parent)
            if ((Fits(child.Name, name, options) ? child : FindChildByName(child, name, options)) is { } found)
                return found;
        return null;
    }

    /// <summary>All objects below one whose names fit, parents first.</summary>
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

    /// <summary>The names from the root down to this one, each with a stroke before it; empty for nothing.</summary>
    public static string GetGameObjectFullName(SceneObject? thing) => GetGameObjectRelativeName(thing, null);

    /// <summary>The names from the root down to an object, with the type behind them for a component.</summary>
    public static string GetObjectFullName(Living? thing) => thing switch
    {
        Component component => $"{GetGameObjectFullName(component.SceneObject)}|{component.GetType().Name}",
        SceneObject place => GetGameObjectFullName(place),
        _ => "",
    };

    /// <summary>The names from below another object down to this one; from the root, with a stroke before it, when that is not above it.</summary>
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
