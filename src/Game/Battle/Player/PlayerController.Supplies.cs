using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Grenades and aid kits.
public sealed partial class PlayerController
{
    /// <summary>Metres per second.</summary>
    const float ThrowSpeed = 20;

    /// <summary>The point at the hand where a grenade starts.</summary>
    public SceneObject? grenadesPos;
    public string grenadesPrefab = "Prefab/Consumable/Grenade", strExplosionMiniGrenades = "Effects/FX Explosion MiniGrenades";

    [Runtime]
    public int grenadesCount
    {
        get => Game.grenadesCount;
        set => (Game.grenadesCount, isChangeGrenadesCount) = (value, true);
    }

    [Runtime]
    public int aidKitCount
    {
        get => Game.aidKitCount;
        set => (Game.aidKitCount, isChangeAidKitCount) = (value, true);
    }

    /// <param name="grenadeCountEffect">The counter on the battle screen, which is animated when a throw begins.</param>
    public void ThrowGrenades(SceneObject? grenadeCountEffect)
    {
        lastAct = LastAction.Grenade;
        if (grenadesCount > 0)
            gun.OrNull()?.ThrowGrenades(grenadeCountEffect);
        Game.trackingManager.OrNull()?.GrenadeUsed();
    }

    /// <summary>Called when the hand releases a grenade.</summary>
    public void OnThrowingGrenades()
    {
        if (grenadesCount < 1 || grenadesPos.OrNull()?.Transform is not { } handPoint || Resources.Template(grenadesPrefab) is not { } template)
            return;
        grenadesCount--;
        var grenade = template.Create(handPoint.Position, handPoint.Rotation);
        grenade.GetComponent<GrenadesController>()?.ThrowGrenades(grenade.Transform.Forward * ThrowSpeed);
        Game.deltaDNATrackingManager.OrNull()?.UseGrenade();
    }

    /// <summary>Explodes a grenade at a position without a throw.</summary>
    public void UseGrenades(Vector3 pos)
    {
        Explode(pos);
        UseFireSpAbForGrenades(pos);
    }

    /// <summary>Explodes a grenade that was fired by a gun.</summary>
    public void UseMiniGrenades(Vector3 pos, in HitInfo shot)
    {
        Explode(pos);
        UseFireSpAbForMiniGrenades(pos);
        if (shot.Freezes && spAbIce is SpAbIce ice)
            ice.FreezeByGrenade(pos);
    }

    void Explode(Vector3 pos)
    {
        SoundManager.instance.PlayBlast(EffectID.MiniGrenade_Explosion, pos);
        if (strExplosionMiniGrenades != "")
            EffectPoolManager.instance.SpawnEff(strExplosionMiniGrenades, pos);
        CameraGrenadesExplose();
    }

    public void CameraGrenadesExplose() => Shake(CameraAnim.PosCamAnim.GrenadesExplosion);

    /// <summary>
    /// Restores full health with an aid kit. The parameters are not used, because the battle screen plays these effects.
    /// </summary>
    public void UseAidKid(SceneObject? aidCountEffect, SceneObject? tweealphRestoreHPOB)
    {
        if (aidKitCount < 1 || curHP >= maxHP)
            return;
        aidKitCount--;
        curHP = maxHP;
        SoundManager.instance.PlayAudio2D(EffectID.Heal);
        PlayerActions.AidKitUsed();
    }
}
