using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Drops what zombies leave behind, and says what it was worth.</summary>
public sealed partial class Gift : Component
{
    /// <summary>What lies in the scene.</summary>
    [Runtime] public List<(ConfigGiftRewardRecord Reward, Vector3 Place)> dropped = [];

    public void CreateGift(ConfigGiftRewardRecord reward, Vector3 position, bool forceOnGround) => dropped.Add((reward, position));

    public void ShowTextFrankensteinScore(Vector3 position, int score) { }

    public void ShowTextCrossbowScore(Vector3 position, int score) { }
}
