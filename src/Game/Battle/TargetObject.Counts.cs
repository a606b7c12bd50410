using Morvane.Engine;

namespace QProject;

public sealed partial class TargetObject
{
    static readonly PerRun<Dictionary<int, int>> destroyed = new(() => []);

    /// <summary>How many of each kind were destroyed in this battle, or hit, where arrows destroy nothing.</summary>
    public static Dictionary<int, int> destroyobject => destroyed.Value;

    public static int GetNumofObjectDestroyed(int objectId) => destroyobject.GetValueOrDefault(objectId);

    public static void AddToDestroyList(int objectId) => destroyobject[objectId] = GetNumofObjectDestroyed(objectId) + 1;
}
