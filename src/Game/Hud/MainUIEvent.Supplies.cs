using Morvane.Engine;

namespace QProject;

// Grenades and aid kits: their buttons, and the effects that highlight them when the player is close to death.
public sealed partial class MainUIEvent
{
    /// <summary>Number of zombies from which a grenade helps more than an aid kit.</summary>
    const int CrowdSize = 6;

    public SceneObject? btnAidKit, btnGrenades;

    /// <summary>Effects that highlight the buttons.</summary>
    public Effect? btnGrenadeEffect, btnAidEffect;

    /// <summary>Parents of tweens that play once: when an aid kit or a grenade is used, and when health is restored.</summary>
    public SceneObject? aidCountEffect, grenadeCountEffect, tweealphRestoreHPOB;

    Tweener[]? aidCountEffectTween, tweealphRestoreHPOBTween;

    public void BtnGrenadesOnClick()
    {
        SetActiveBtnGrenadeEffect(false);
        Game.IncreaseTrackingTotalGrenadesUsed(1);
        Player?.ThrowGrenades(grenadeCountEffect);
    }

    public void BtnAidKitOnClick()
    {
        SetActiveBtnAidEffect(false);
        PlayAidEffect();
        Game.IncreaseTrackingTotalAidKitUsed(1);
        Player?.UseAidKid(aidCountEffect, tweealphRestoreHPOB);
    }

    void PlayAidEffect()
    {
        if (Player is not { } player || player.aidKitCount < 1 || player.curHP >= player.maxHP)
            return;
        aidCountEffect.OrNull()?.SetActive(true);
        foreach (var tween in aidCountEffectTween ??= GetTweens(aidCountEffect))
            PlayOnce(tween);
        foreach (var tween in tweealphRestoreHPOBTween ??= GetTweens(tweealphRestoreHPOB))
            PlayOnce(tween);
    }

    static Tweener[] GetTweens(SceneObject? parent) => parent.OrNull()?.GetComponentsInChildren<Tweener>(includeInactive: true).ToArray() ?? [];

    void SetActiveBtnAidEffect(bool active)
    {
        if (Game.aidKitCount > 0)
            btnAidEffect.OrNull()?.SceneObject.SetActive(active);
    }

    void SetActiveBtnGrenadeEffect(bool active) => btnGrenadeEffect.OrNull()?.SceneObject.SetActive(active);

    /// <summary>Highlights grenades or aid kits, whichever are more useful now.</summary>
    public void CheckActiveGrenadeAndAidEffect()
    {
        int grenades = Game.grenadesCount, kits = Game.aidKitCount;
        if (grenades < 1 && kits < 1)
            return;
        if (kits > 0 && (grenades < 1 || Battle.currZombieActive < CrowdSize))
            SetActiveBtnAidEffect(true);
        else
            SetActiveBtnGrenadeEffect(true);
    }

    /// <summary>Ends the highlighting of grenades and aid kits.</summary>
    public void DisableGrenadeAndAidEffect()
    {
        SetActiveBtnAidEffect(false);
        SetActiveBtnGrenadeEffect(false);
    }
}
