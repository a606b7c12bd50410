using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Lets the damage of hits fly up where they land.</summary>
public sealed class ShowDamageController : Component
{
    /// <summary>A hit that is meant to kill whatever it meets: nobody wants to read that.</summary>
    const int Deadly = 999999;

    /// <summary>Speeds are tenths of half a screen's height a second.</summary>
    const float Tenth = 0.1f;

    public SpawnPool pool;
    public ShowDamage damage;
    public Color colorNormal = Ink.Bone, colorCrit = Ink.Gold;
    public float scaleCrit = 1.5f;

    /// <summary>Size of the last number.</summary>
    [Runtime] public float scale;

    /// <param name="pos">In the battle.</param>
    public void ShowDamage(int damage, bool crit, Vector3 pos)
    {
        if (damage == Deadly || GuiManager.PlaceInInterface(pos) is not { } place)
            return;
        var random = RandomSource.Engine;
        int shown = damage + damage * random.Next(-10, 10) / 100;
        scale = crit ? scaleCrit : 1;
        float side = random.Next(0, 2) == 0 ? -1 : 1;
        var velocity = new Vector3(side * random.Next(4, 6), random.Next(6, 8), 0) * Tenth;
        Spawn(QUtil.GetStringDamage(shown), scale, crit ? colorCrit : colorNormal, place, velocity);
    }

    public void Spawn(string text, float scale, Color color, Vector3 pos, Vector3 velocity) =>
        pool.Spawn(damage.SceneObject, pos, Quaternion.Identity).GetComponent<ShowDamage>()!.Init(text, scale, color, velocity);

    public void Despawn(ShowDamage showDamage) => pool.Despawn(showDamage.SceneObject);
}
