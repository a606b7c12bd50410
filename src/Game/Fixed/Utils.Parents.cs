using Morvane.Engine;

namespace GFramework;

[Flags]
public enum SetParentOptions { None = 0, PreserveLocalTransform = 1, SetParentLayer = 2 }

public static partial class Utils
{
    /// <summary>Keeps the position in the world, unless the local position is to be preserved.</summary>
    public static void SetParent(Transform parent, Transform child, SetParentOptions options)
    {
        child.SetParent(parent, keepWorld: !options.HasFlag(SetParentOptions.PreserveLocalTransform));
        if (options.HasFlag(SetParentOptions.SetParentLayer))
            child.SceneObject.SetLayerWithChildren(parent.SceneObject.Layer);
    }

    public static void SetParentPreserveLocal(Transform parent, Transform child) =>
        SetParent(parent, child, SetParentOptions.PreserveLocalTransform);

    public static void SetLayerTree(Transform node, int layer) => node.SceneObject.SetLayerWithChildren(layer);

    /// <summary>Destroys the children at the end of the frame.</summary>
    public static void DestroyAllChildren(Transform node)
    {
        foreach (var child in node)
            child.SceneObject.Destroy();
    }

    public static void DestroyAllChildrenByName(SceneObject thing, string childName)
    {
        foreach (var child in thing.Transform)
            if (child.Name == childName)
                child.SceneObject.Destroy();
    }
}
