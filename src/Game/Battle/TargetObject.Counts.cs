using Morvane.Engine;

namespace QProject;

public sealed partial class TargetObject
{
    static readonly PerRun<Dictionary<int, int>> destroyed = new(() => []);

    /// <summary>
    /// Number of targets destroyed in this battle, by kind. For targets that arrows do not destroy, the number of hits.
    /// </summary>
    public static Dictionary<int, int> destroyobject => destroyed.Value;

    public static int GetNumofObjectDestroyed(int objectId) => destroyobject.GetValueOrDefault(objectId);

    public static void AddToDestroyList(int objectId) => destroyobject[objectId] = GetNumofObjectDestroyed(objectId) + 1;
}
