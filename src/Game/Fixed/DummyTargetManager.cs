using Morvane.Engine;

namespace QProject;

/// <summary>Two ways to the player, handed out in turn.</summary>
public sealed class DummyTargetManager : SingletonMono<DummyTargetManager>
{
    public List<DummyTarget> listDummyPath1 = [], listDummyPath2 = [];
    [Runtime] public int currPath = 1;

    /// <summary>The places of the next way that are nearer to the goal than somebody is.</summary>
    public List<DummyTarget> getListTarget(Transform currTransform, Transform playerTarget)
    {
        currPath = currPath == 1 ? 2 : 1;
        float distance = System.Numerics.Vector3.DistanceSquared(currTransform.Position, playerTarget.Position);
        return (currPath == 1 ? listDummyPath1 : listDummyPath2).FindAll(place => place.GetValueDistanceToPlayer(playerTarget) < distance);
    }
}
