using Morvane.Engine;

namespace GFramework;

public static partial class Utils
{
    /// <summary>Returns the component of the object with a tag.</summary>
    public static T? GetComponent<T>(string tag) where T : Component
    {
        if (SceneObject.FindWithTag(tag) is { } found)
            return found.GetComponent<T>();
        Log.Warning($"No object has the tag {tag}.");
        return null;
    }

    public static T[] FindObjectsOfType<T>() where T : Component => [.. World.Current.FindAll<T>()];

    public static T FindOrAddComponent<T>(SceneObject thing) where T : Component, new() => thing.GetOrAddComponent<T>();

    public static T? GetComponentInParent<T>(SceneObject thing) where T : Component => thing.GetComponentInParent<T>();

    public static T? GetComponentInParent<T>(Component component) where T : Component => component.GetComponentInParent<T>();

    public static void DestroyComponent<T>(SceneObject thing) where T : Component => thing.GetComponent<T>()?.Destroy();

    /// <summary>Returns the first component of each object, from this one down.</summary>
    public static List<T> GetComponentsInChildrenRecursive<T>(Transform transform) where T : Component =>
        [.. transform.GetComponentsInChildren<Transform>(includeInactive: true).Select(place => place.GetComponent<T>()).OfType<T>()];

    public static Camera? FindCameraForLayer(int layer)
    {
        foreach (var camera in Camera.Active)
            if (camera.Sees(layer))
                return camera;
        return null;
    }
}
