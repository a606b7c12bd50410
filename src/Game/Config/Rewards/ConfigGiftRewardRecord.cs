using System.Numerics;

namespace QProject;

/// <summary>A gift that killed zombies can drop.</summary>
public sealed class ConfigGiftRewardRecord
{
    [Unique] public byte ID;
    public byte Type;
    public ushort value;

    /// <summary>Its weight in the draw.</summary>
    public float percent;

    [NoColumn] public eTypeGiftReward typeGiftReward;

    /// <summary>Where it appears.</summary>
    [NoColumn] public Vector3 position;

    public float ParseData()
    {
        typeGiftReward = (eTypeGiftReward)Type;
        return percent;
    }
}
