using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The radar, which warns of zombies outside the view. Each has a marker that points to its side.</summary>
public sealed class Rada : Component
{
    const int PreparedMarkers = 15;

    public SpawnPool? radaPool;

    /// <summary>Template of the markers, which is at the top while it is not rotated.</summary>
    public SceneObject? marker;

    /// <summary>Creates some markers in advance. Those without a zombie return to the pool by themselves.</summary>
    protected override void OnFirstFrame()
    {
        for (int i = 0; i < PreparedMarkers; i++)
            CreateRadaEffect(zombie: null);
    }

    public RadaObjectController? CreateRadaEffect(Transform? zombie)
    {
        if (radaPool == null || marker == null)
            return null;
        var controller = radaPool.Spawn(marker, Transform.Position, Quaternion.Identity).GetComponent<RadaObjectController>();
        controller?.Init(this, zombie);
        return controller;
    }

    public void Despawn(SceneObject obj) => radaPool.OrNull()?.Despawn(obj);
}
