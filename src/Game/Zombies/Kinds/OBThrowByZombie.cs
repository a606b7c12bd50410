using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Something that a zombie has thrown at the player, and that can be shot down.</summary>
public sealed partial class OBThrowByZombie : Component
{
    public int heath = 1;

    public bool Destroyed() => heath < 1;

    public void Behit(Vector3 pointHitFast, int damage, bool isCrit)
    {
        GuiManager.instance.ShowDamage(damage, isCrit, pointHitFast);
        heath -= damage;
        if (Destroyed())
            SceneObject.Destroy();
    }
}
