using System.Numerics;
using Morvane.Engine;

namespace QProject;

public sealed partial class MainUIEvent
{
    /// <summary>Degrees from the middle direction that still count as the middle.</summary>
    const float Middle = 2.5f;

    const int Scene = GlobalLayersMask.DynamicObjectMask | GlobalLayersMask.ObstacleMask | GlobalLayersMask.GroundMask;

    public void SwitchBtnFor2Dir(SwitchDirectionConfig directions) => SwitchBtnFor2Dir(directions.L, directions.M, directions.R);

    /// <summary>Turns the player from the middle to one side, back to the middle, and then to the other side.</summary>
    public void SwitchBtnFor3Dir(SwitchDirectionConfig directions)
    {
        if (Player is not { } player)
            return;
        float aside = MathF.IEEERemainder(Yaw - directions.M, 360);
        float half = MathF.Abs(MathF.IEEERemainder((aside > 0 ? directions.R : directions.L) - directions.M, 360)) / 2;
        if (MathF.Abs(aside) <= Middle)
        {
            TurnTo(player.isRotateLeft ? directions.L : directions.R);
        }
        else if (MathF.Abs(aside) < half)
        {
            TurnTo(aside > 0 ? directions.R : directions.L);
        }
        else
        {
            TurnTo(directions.M);
            player.isRotateLeft = aside > 0;
        }
    }

    /// <summary>Turns between front and back, where these two directions are enough.</summary>
    public void SwitchBtnFor360Map() => TurnTo(MathF.Cos(Yaw * Angles.ToRadians) > 0 ? 180 : 0);

    /// <summary>Returns the index of the next direction clockwise.</summary>
    public int GetIndexForRightRotate(float current) => Math.Max(0, Array.FindIndex(config360Angle, angle => angle > (int)current % 360));

    /// <summary>Called before a dialogue or an image is shown. Hides the mission's progress and the boss's bars.</summary>
    public void RelaxGame()
    {
        tweenerScale?.Complete();
        missionProgress.OrNull()?.SceneObject.SetActive(false);
        boss.OrNull()?.SetActive(false);
    }

    /// <summary>Shows a shot without firing a bullet.</summary>
    public void SimulateFireBtnOnClick() => Player?.SimulateFire();

    /// <summary>Simulated shots hit nothing.</summary>
    public void SimulateFireDoneEvent() { }

    /// <summary>Shows where a simulated shot would hit the scene, and its trail.</summary>
    public void SimulateBulletFreeHit(Vector3 fromPoint, Vector3 tranDir, GunType gunType, float trailSize)
    {
        if (!Physics.Raycast(fromPoint, tranDir, out var hit, mask: Scene))
            return;
        hit.Transform.GetComponent<ControlEffectObject>()?.SimulateBeHit(hit.Point, gunType);
        if (gunType != GunType.AutoAim)
            SimulateDrawBullet(hit.Point, trailSize);
    }

    /// <summary>Shows one more trail, in addition to those of the current shot.</summary>
    public void SimulateDrawBullet(Vector3 pointB, float trailSize) => DrawBullet(pointB, trailSize, listPointTrail.Count);

    /// <summary>Explodes a small grenade where the shot hits the scene.</summary>
    public void MiniGrenadesFreeHit(Vector3 fromPoint, Vector3 tranDir, GunType gunType, float trailSize, int order)
    {
        if (!Physics.Raycast(fromPoint, tranDir, out var hit, mask: Scene))
            return;
        Battle.numberOfShootedAmmo++;               // a shot that hit no zombie
        Player?.UseMiniGrenades(hit.Point, default);
        if (hit.Transform.GetComponent<ControlDynamicObject>() is { } breakable)
            breakable.BeHit(hit.Point, gunType);
        else
            hit.Transform.GetComponent<ControlEffectObject>()?.BeHit(hit.Point, gunType, 0);
        DrawBullet(hit.Point, trailSize, order);
    }

    public void StopNormalBulletTrail() => ParticleEffects.instance?.effBulletTrail.OrNull()?.GetComponent<Eff_BulletTrail>()?.StopBulletTrail();

    /// <summary>For controls that have a button for the scope.</summary>
    [Message]
    public void BtnZoom() => Gun?.SniperZoom();
}
