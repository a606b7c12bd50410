namespace Morvane.Engine;

/// <summary>Objects and components of a new tree, in blueprint order. When an old tree is updated, some may be missing.</summary>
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
