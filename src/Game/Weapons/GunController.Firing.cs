using Morvane.Engine;

namespace QProject;

public sealed partial class GunController
{
    const int TutorialStepWithShots = 5;

    internal GunType Kind => (GunType)(gunConfig?.gunType ?? 0);

    public bool GunCanFire()
    {
        bool areHandsFree = handStatus is TwoHandStatus.None or TwoHandStatus.Idle or TwoHandStatus.ShootStart or TwoHandStatus.ShootIdle
            or TwoHandStatus.ShootEnd or TwoHandStatus.SniperZoomIn;
        return curBullet > 0 && areHandsFree && !isEndBattle
            && (!QTutorialManager.isSlowMotion || Record.tutorialStep == TutorialStepWithShots);
    }

    /// <param name="isFirstTime">True when the trigger is pulled, false while it is held.</param>
    /// <param name="callbackEvent">Not used: the next frame resolves the shot.</param>
    public void Fire(bool isFirstTime, Action? callbackEvent)
    {
        if (!GunCanFire())
        {
            CheckAndReload();
            return;
        }
        // A minigun's barrels have to spin up first: it fires from the loop on.
        if (!isShoot3Steps || Kind != GunType.MiniGun || handStatus == TwoHandStatus.ShootIdle)
        {
            PlaySoundShoot();
            PlayFireEffect(gunLoader?.FlashEffect ?? "");
            DescreaseBullet();
            fireEventStarted = true;
        }
        // A minigun whose barrels still turn continues its loop even if the trigger is pulled again.
        bool shouldContinueLoop = isStartShooting && (isFirstTime ? Kind == GunType.MiniGun : isShoot3Steps);
        if (curBullet <= 0 && HasReserve)
            CheckAndReload();
        else if (shouldContinueLoop)
            Go(TwoHandStatus.ShootIdle);
        else if (isFirstTime || isShoot3Steps)
        {
            Go(TwoHandStatus.ShootStart);
            PlaySoundShootStart();
        }
    }

    /// <summary>Called when the trigger is released or the player has died.</summary>
    public void StopShotting()
    {
        CheckAndReload();
        if (!isShoot3Steps || handStatus is not (TwoHandStatus.ShootStart or TwoHandStatus.ShootIdle))
            return;
        isShootStartDone = isStartShooting = false;
        Go(TwoHandStatus.ShootEnd);
        PlaySoundShootEnd();
    }

    public void PlaySoundShoot() => SoundManager.instance.GunShoot(this);

    public void PlaySoundShootStart() => SoundManager.instance.GunShootStart(this);

    public void PlaySoundShootEnd() => SoundManager.instance.GunShootEnd(this);

    /// <summary>Puts the gun away to switch to the next one.</summary>
    public void ChangeGun()
    {
        if (Record.equipedItems.Count <= 1 || handStatus is not (TwoHandStatus.Idle or TwoHandStatus.Reloading))
            return;
        Go(TwoHandStatus.TakeGunDownChangeGun);
        inBattleChangeGunCounter++;
        PlayerActions.GunChanged();
    }

    /// <summary>
    /// Puts the gun away to throw a grenade. The player becomes invulnerable for some seconds, because both hands are busy.
    /// </summary>
    /// <param name="grenadeCountEffect">The effect at the grenade counter of the battle screen.</param>
    public void ThrowGrenades(SceneObject? grenadeCountEffect)
    {
        if (handStatus != TwoHandStatus.Idle)
            return;
        Go(TwoHandStatus.TakeGunDownThrowGrenades);
        Game.player.OrNull()?.Immortal();
        if (grenadeCountEffect == null)
            return;
        grenadeCountEffect.SetActive(true);
        foreach (var tween in grenadeCountEffect.GetComponentsInChildren<Tweener>())
        {
            tween.ResetToBeginning();
            tween.PlayForward();
        }
    }
}
