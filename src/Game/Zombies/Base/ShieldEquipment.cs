using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A shield. It is animated along with its carrier, and has its own hit boxes.</summary>
public sealed class ShieldEquipment : Equipment
{
    public ClipPlayer? animation;
    public FastCollider[] fastColliders = [];

    public override void BeHit(int dame)
    {
        base.BeHit(dame);
        if (curHP < 1)
            animation?.Stop();
    }

    public override void OnBeHit() => Fall(AwayFromPlayer(push: 3, lift: 3));

    public override void PlayShieldAnimation(ShieldAnimation anim, float speed)
    {
        string clip = anim switch
        {
            ShieldAnimation.AnimIdle => "Zombie_0001_Idle_Shield_0001",
            ShieldAnimation.AnimMove => "Zombie_0001_WalkShield_0001",
            ShieldAnimation.AnimAttack => "Zombie_0001_Attack_Shield_0001",
            ShieldAnimation.AnimBehit => "Zombie_0001_Shield_Body_0001",
            _ => "",
        };
        if (clip == "")
            animation?.Stop();
        else if (animation?[clip] is { } state)
        {
            state.Speed = speed;
            animation.CrossFade(clip);
        }
    }

    /// <summary>Whether a shot hits it. The first hit box that is hit counts.</summary>
    public bool IsBulletHit(Vector3 fromPoint, Vector3 toPoint, float radius, ref List<BulletHit> bulletHits)
    {
        foreach (var collider in fastColliders)
            if (collider != null && ZombieBase.IntersectsShot(collider, fromPoint, toPoint, radius, out var point, out float distance))
            {
                QUtil.AddBulletHit(new BulletHit(collider.Transform, point, distance), ref bulletHits);
                return true;
            }
        return false;
    }
}
