using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Warns of zombies that the player cannot see: each has a marker here that points to its side.</summary>
public sealed class Rada : Component
{
    const int Prepared = 15;

    public SpawnPool? radaPool;

    /// <summary>Stands at the top while it is not turned.</summary>
    public SceneObject? marker;

    /// <summary>Makes some markers ahead; those without a zombie go back to the pool by themselves.</summary>
    protected override void OnFirstFrame()
    {
        for (int i = 0; i < Prepared; i++)
            CreateRadaEffect(null);
    }

    public RadaObjectController? CreateRadaEffect(Transform? zombie)
    {
        if (radaPool == null || marker == null)
            return null;
        var made = radaPool.Spawn(marker, Transform.Position, Quaternion.Identity).GetComponent<RadaObjectController>();
        made?.Init(this, zombie);
        return made;
    }

    public void Despawn(SceneObject obj) => radaPool.OrNull()?.Despawn(obj);
}
