using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The butcher's arena: where he comes from, throws from, and runs through.</summary>
public sealed partial class ButcherPositionManager : SingletonMono<ButcherPositionManager>
{
    /// <summary>The number by which he knows the player among his goals.</summary>
    public const int PlayerPositionIndex = 5;

    const float Near = 1;

    public Transform? AppearPos;

    /// <summary>Side by side; the one in the middle, from which he can charge at once, is number 2.</summary>
    public Transform[] GunAttackPos = [];

    /// <summary>To the left, the middle and the right of the middle of the arena.</summary>
    public Transform[] MovingCheckPoint = [];

    public bool IsAtPos(Vector3 pos, int index) => Vector3.Distance(GunAttackPos[index].Position, pos) < Near;
}
