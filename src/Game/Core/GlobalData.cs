using Morvane.Engine;

namespace QProject;

/// <summary>Keeps its object across scenes. If there are several objects with the same name, only the first one stays.</summary>
public sealed class GlobalData : Component
{
    static readonly PerRun<Dictionary<string, SceneObject>> cache = new(() => []);

    protected override void OnCreated()
    {
        if (cache.Value.TryGetValue(Name, out var existing) && existing != null)
        {
            Log.Warning($"Object [{Name}] exists. Destroy new one");
            SceneObject.DestroyNow();
            return;
        }
        SceneObject.KeepAcrossScenes = true;
        cache.Value[Name] = SceneObject;
    }

    public static void Clear() => cache.Value.Clear();
}
