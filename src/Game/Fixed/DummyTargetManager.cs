using Morvane.Engine;

namespace QProject;

/// <summary>Two paths to the player, which are used in turn.</summary>
public sealed class DummyTargetManager : SingletonMono<DummyTargetManager>
{
    public List<DummyTarget> listDummyPath1 = [], listDummyPath2 = [];
    [Runtime] public int currPath = 1;

    /// <summary>Returns the points of the next path that are nearer to the player than a transform.</summary>
    public List<DummyTarget> getListTarget(Transform currTransform, Transform playerTarget)
    {
        currPath = currPath == 1 ? 2 : 1;
        float distance = System.Numerics.Vector3.DistanceSquared(currTransform.Position, playerTarget.Position);
        return (currPath == 1 ? listDummyPath1 : listDummyPath2).FindAll(place => place.GetValueDistanceToPlayer(playerTarget) < distance);
    }
}
