using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A gift that flies through the battle until it is shot down.</summary>
public sealed partial class LuckyGiftController : Component
{
    public int heath = 1;

    public void BeHit(Vector3 pointHit, GunType typeGun) => heath--;
}
