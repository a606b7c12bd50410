using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The butcher's arena: where it appears, where it throws from, and the points that it runs through.</summary>
public sealed partial class ButcherPositionManager : SingletonMono<ButcherPositionManager>
{
    /// <summary>The number of the player among the butcher's destinations.</summary>
    public const int PlayerPositionIndex = 5;

    const float ArrivalDistance = 1;

    public Transform? AppearPos;

    /// <summary>
    /// The stalls from which the butcher throws, side by side. Number 2 is in the middle;
    /// from there the butcher can charge at once.
    /// </summary>
    public Transform[] GunAttackPos = [];

    /// <summary>Points on the left, in the centre and on the right of the middle of the arena.</summary>
    public Transform[] MovingCheckPoint = [];

    public bool IsAtPos(Vector3 pos, int index) => Vector3.Distance(GunAttackPos[index].Position, pos) < ArrivalDistance;
}
