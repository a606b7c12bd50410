using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A thrown grenade. It explodes after a second, or when it touches a zombie.</summary>
public sealed class GrenadesController : Component
{
    const float FuseSeconds = 1;

    /// <summary>Metres by which the explosion moves towards the player, so that a surface does not hide half of it.</summary>
    const float SurfaceOffset = 0.5f;

    public string strDestroyEffect = "Effects/FX Explosion Fireball Upward Small Ver 2";

    /// <summary>Game time of the throw, so that a paused battle also pauses the fuse.</summary>
    [Runtime] public float bornTime;

    /// <summary>The grenade has exploded and is removed in the next frame.</summary>
    [Runtime] public bool isExplosing;

    protected override void OnFirstFrame() => bornTime = Clock.Time;

    public void ThrowGrenades(Vector3 velocity) => SceneObject.GetOrAddComponent<RigidBody>().Velocity = velocity;

    protected override void OnFrame()
    {
        if (isExplosing)
            SceneObject.DestroyNow();
        else if (Clock.Time - bornTime > FuseSeconds)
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
        var position = Transform.Position;
        var player = Game.player.OrNull();
        if (player != null)
            position += Vector3.Normalize(player.Transform.Position - position) * SurfaceOffset;
        SoundManager.instance.PlayBlast(EffectID.Grenades_Explose, position);
        if (strDestroyEffect != "")
            EffectPoolManager.instance.SpawnEff(strDestroyEffect, position);
        if (player != null)
        {
            player.UseFireSpAbForGrenades(position);
            player.CameraGrenadesExplose();
        }
        if (!isExplosing)
            SceneObject.DestroyNow();
    }
}
