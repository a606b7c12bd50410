using System.Numerics;

namespace QProject;

/// <summary>What shooting a gift in flight may pay.</summary>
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
