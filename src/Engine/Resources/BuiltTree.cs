namespace Morvane.Engine;

/// <summary>The objects and components of one new tree, in the order of its blueprint. When a living tree is updated, some may be gone.</summary>
sealed class BuiltTree(int objects, int components)
{
    public readonly SceneObject?[] Objects = new SceneObject?[objects];
    public readonly Component?[] Components = new Component?[components];

    public void Clear()
    {
        Array.Clear(Objects);
        Array.Clear(Components);
    }
}
