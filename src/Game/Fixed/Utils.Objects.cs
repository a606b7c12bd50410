using Morvane.Engine;

namespace GFramework;

// Overloads for scene objects. They call the methods for their transforms.
public static partial class Utils
{
    public static SceneObject? FindChildByName(SceneObject parent, string name, StringMatchOptions options = StringMatchOptions.Full) =>
        FindChildByName(parent.Transform, name, options)?.SceneObject;

    public static List<SceneObject> FindChildrenByName(SceneObject parent, string name, StringMatchOptions options = StringMatchOptions.Full) =>
        [.. FindChildrenByName(parent.Transform, name, options).Select(child => child.SceneObject)];

    public static void SetParent(SceneObject parent, SceneObject child, SetParentOptions options) =>
        SetParent(parent.Transform, child.Transform, options);

    public static void SetParentPreserveLocal(SceneObject parent, SceneObject child) => SetParentPreserveLocal(parent.Transform, child.Transform);

    public static void SetLayerTree(SceneObject node, int layer) => node.SetLayerWithChildren(layer);

    public static void DestroyAllChildren(SceneObject node) => DestroyAllChildren(node.Transform);
}
