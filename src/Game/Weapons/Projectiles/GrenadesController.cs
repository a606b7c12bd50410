using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A thrown grenade. It explodes after a second, or when it touches a zombie.</summary>
public sealed class GrenadesController : Component
{
    const float Fuse = 1;

    /// <summary>Metres by which the explosion moves towards the player, so that a surface does not hide half of it.</summary>
    const float OffSurface = 0.5f;

    public string strDestroyEffect = "Effects/FX Explosion Fireball Upward Small Ver 2";

    /// <summary>Game time of the throw, so that a paused battle also pauses the fuse.</summary>
    [Runtime] public float bornTime;

    /// <summary>The grenade has exploded and is removed in the next frame.</summary>
    [Runtime] public bool isExplosing;

    protected override void OnFirstFrame() => bornTime = Clock.Time;

    public void ThrowGrenades(Vector3 veloc) => SceneObject.GetOrAddComponent<RigidBody>().Velocity = veloc;

    protected override void OnFrame()
    {
        if (isExplosing)
            SceneObject.DestroyNow();
        else if (Clock.Time - bornTime > Fuse)
            ExploseGrenades();
    }

    protected override void OnCollisionBegan(Collision collision)
    {
        if (collision.SceneObject.Layer == (int)QLayer.Zombie)
            BumBum();
    }

    public void BumBum()
    {
        if (isExplosing)
            return;
        isExplosing = true;
        ExploseGrenades();
    }

    void ExploseGrenades()
    {
        var place = Transform.Position;
        var player = Game.player.OrNull();
        if (player != null)
            place += Vector3.Normalize(player.Transform.Position - place) * OffSurface;
        SoundManager.instance.PlayBlast(EffectID.Grenades_Explose, place);
        if (strDestroyEffect != "")
            EffectPoolManager.instance.SpawnEff(strDestroyEffect, place);
        if (player != null)
        {
            player.UseFireSpAbForGrenades(place);
            player.CameraGrenadesExplose();
        }
        if (!isExplosing)
            SceneObject.DestroyNow();
    }
}
