using System.Numerics;
using Morvane.Engine;

namespace QProject;

public sealed partial class Combo
{
    /// <summary>Resets the badge immediately.</summary>
    [Message]
    public void FinishScale() => (backPlusGold.Transform.LocalPosition, backPlusGold.Transform.LocalScale) = (lastBackPlusGoldLocalPos, Vector3.One);
}
