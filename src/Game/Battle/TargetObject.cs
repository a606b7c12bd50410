using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A board to shoot at with the crossbow.</summary>
public sealed partial class TargetObject : Component
{
    /// <summary>Hits that are left.</summary>
    public int hp = 1;

    public void Behit(Vector3 hitpoint) => hp = Math.Max(0, hp - 1);
}
