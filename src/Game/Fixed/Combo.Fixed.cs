using System.Numerics;
using Morvane.Engine;

namespace QProject;

public sealed partial class Combo
{
    /// <summary>Puts the badge back at once.</summary>
    [Message]
    public void FinishScale() => (backPlusGold.Transform.LocalPosition, backPlusGold.Transform.LocalScale) = (lastBackPlusGoldLocalPos, Vector3.One);
}
