using System.Numerics;

namespace QProject;

/// <summary>A possible reward for shooting a gift that crosses the scene.</summary>
public sealed class ConfigGiftRouteRewardRecord
{
    [Unique] public int ID;
    public int Type, value;

    /// <summary>Its weight in the draw.</summary>
    public float percent;

    [NoColumn] public eTypeGiftReward typeGiftReward;
    [NoColumn] public Vector3 position;

    public float ParseData()
    {
        typeGiftReward = (eTypeGiftReward)Type;
        return percent;
    }
}
