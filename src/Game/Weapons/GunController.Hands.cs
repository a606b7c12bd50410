using Morvane.Engine;

namespace QProject;

/// <summary>
/// The hands' state. Whoever wants something of them only begins it; the ends of the clips lead on from there.
/// </summary>
public sealed partial class GunController
{
    /// <summary>After the reload's clip the hands settle before the magazine counts as full.</summary>
    const float ReloadSettles = 0.2f;

    const float PanelAfterThrow = 1;

    /// <summary>Seconds into the clip of a shot until pump or bolt is worked.</summary>
    const float LoadsAfter = 0.2f;

    [Runtime] public TwoHandStatus handStatus = TwoHandStatus.Idle;

    /// <summary>The gun shoots in three steps: its trigger starts a run of shots that goes on until it is let go.</summary>
    [Runtime] public bool isShoot3Steps;

    /// <summary>The run's start is over, and nobody has begun its loop yet.</summary>
    [Runtime] public bool isShootStartDone;

    /// <summary>A run of shots is going on.</summary>
    [Runtime] public bool isStartShooting;

    // What the state makes heard; the next state stops it.
    [Runtime] public SoundPlayer? soundReload, soundLoad;

    public void SetStatusAndPlayAni(SetStatusEvent evt)
    {
        soundReload.OrNull()?.Stop();
        soundLoad.OrNull()?.Stop();
        if ((TwoHandStatus)evt.stt is not (TwoHandStatus.ShootStart or TwoHandStatus.ShootIdle))
            SoundManager.instance.StopFlames();
        Begin((TwoHandStatus)evt.stt);
        if (evt.delayTime > 0)
        {
            StopRoutine(nameof(SetStatus));
            StartRoutine(SetStatus(evt));
        }
        else
        {
            handStatus = (TwoHandStatus)evt.stt;
        }
    }

    void Go(TwoHandStatus status) => SetStatusAndPlayAni(new SetStatusEvent(status));

    IEnumerator<Wait> SetStatus(SetStatusEvent evt)
    {
        yield return Wait.Seconds(evt.delayTime);
        handStatus = (TwoHandStatus)evt.stt;
        evt.callback?.Invoke();
    }

    void Begin(TwoHandStatus status)
    {
        switch (status)
        {
            case TwoHandStatus.BringGunUp:
                if (gunLoader?.configAnim is { } up)
                    handModel.OrNull()?.Transform.SetLocal(up.hlocalPosition, up.hlocalRotation, up.hlocalScale);
                PlayBoth("ChangeGunUp");
                break;
            case TwoHandStatus.Idle:
                isZoomInSlider = false;             // a shot may have cut the scope's way up short
                PlayHandAnimationLoop("HandIdle");
                PlayGunAnimationLoop("GunIdle");
                break;
            case TwoHandStatus.ShootStart:
                isShootStartDone |= isShoot3Steps;
                isStartShooting |= isShoot3Steps;
                PlayBoth("ShootStart");
                if (!IsSniperGun())                 // those have a clip of their own for it
                    SoundManager.instance.GunLoadAfterShot(this, LoadsAfter / gunAnimSpeed);
                ShakeCamera("AnimCamShotStart");
                break;
            case TwoHandStatus.ShootIdle when isShoot3Steps && isShootStartDone:
                isShootStartDone = false;
                PlayHandAnimationLoop("HandShootIdle");
                PlayGunAnimationLoop("GunShootIdle");
                if (IsCameraFree)
                    PlayCamAnimationLoop("AnimCamShot");
                break;
            case TwoHandStatus.ShootEnd:
                isStartShooting = false;
                PlayBoth("ShootEnd");
                ShakeCamera("AnimCamShotEnd");
                break;
            case TwoHandStatus.Reloading:
                isStartShooting = false;
                PlayBoth("Reload");
                ShakeCamera("AnimCamShotEnd");
                Screen?.HideTargetPanel(0);
                if (IsSniperGun())
                    UpdateSniper(STATESNIPER.reLoad);
                break;
            case TwoHandStatus.TakeGunDownThrowGrenades or TwoHandStatus.TakeGunDownChangeGun:
                PlayBoth("ChangeGunDown");
                SoundManager.instance.PlayAudio2D(EffectID.GunChange);
                Screen?.HideTargetPanel(0);
                break;
            case TwoHandStatus.ThrowGrenadesStart:
                if (gunLoader?.configAnim is { } thrown)
                    handModel.OrNull()?.Transform.SetLocal(thrown.glocalPosition, thrown.glocalRotation, thrown.glocalScale);
                PlayHandAnimation("HandThrowGrenadeStart");
                SoundManager.instance.PlayAudio2D(EffectID.GrenadePin);
                PlayGrenadeAnimation("ThrowGrenadeStart");
                break;
            case TwoHandStatus.ThrowGrenadesIdle:
                PlayHandAnimation("HandThrowGrenadeIdle");
                PlayGrenadeAnimation("ThrowGrenadeIdle");
                break;
            case TwoHandStatus.ThrowGrenadesEnd:
                PlayHandAnimation("HandThrowGrenadeEnd");
                grenadeModel.OrNull()?.SetActiveWithChildren(false);
                Game.player.OrNull()?.OnThrowingGrenades();
                break;
            case TwoHandStatus.SniperLoad:
                UpdateSniper(STATESNIPER.load);
                break;
            case TwoHandStatus.SniperZoomIn:
                UpdateSniper(STATESNIPER.zoomIn);
                break;
            case TwoHandStatus.SniperZoomOut:
                UpdateSniper(STATESNIPER.zoomOut);
                break;
        }
    }

    /// <summary>For clips that bring an end of their own, later than at the moment of the event.</summary>
    public void StartHandAnimationEvt(int animIdx, float timeLength) => StartRoutine(WaitForEndAnimation(animIdx, timeLength));

    IEnumerator<Wait> WaitForEndAnimation(int animIdx, float timeLength)
    {
        yield return Wait.Seconds(timeLength);
        EndHandAnimationEvt(animIdx);
    }

    /// <summary>A clip of the hands has ended.</summary>
    public void EndHandAnimationEvt(int animIdx)
    {
        switch ((GunAnimIdx)animIdx)
        {
            case GunAnimIdx.HandShootStart when isShoot3Steps:
                isShootStartDone = true;
                break;
            case GunAnimIdx.HandShootStart when IsSniperGun():
                UpdateSniper(STATESNIPER.endShoot);
                break;
            case GunAnimIdx.HandShootStart:
                Go(TwoHandStatus.Idle);
                break;
            case GunAnimIdx.HandShootEnd when !isStartShooting:
                Go(TwoHandStatus.Idle);
                break;
            case GunAnimIdx.HandReload when IsSniperGun():
                UpdateSniper(STATESNIPER.endReLoad);
                break;
            case GunAnimIdx.HandReload:
                SettleAfterReload();
                break;
            case GunAnimIdx.HandThrowGrenadeStart:
                Go(TwoHandStatus.ThrowGrenadesIdle);
                break;
            case GunAnimIdx.HandThrowGrenadeIdle:
                Go(TwoHandStatus.ThrowGrenadesEnd);
                break;
            case GunAnimIdx.HandThrowGrenadeEnd:
                Go(TwoHandStatus.BringGunUp);
                gunModel.OrNull()?.SetActiveWithChildren(true);
                Screen?.ShowTargetPanel(PanelAfterThrow);
                break;
            case GunAnimIdx.HandChangeGunUp:
                Go(TwoHandStatus.Idle);
                Screen?.ShowTargetPanel(0);
                break;
            case GunAnimIdx.HandChangeGunDown when handStatus is TwoHandStatus.TakeGunDownChangeGun or TwoHandStatus.Idle:
                UnLoadGun();
                break;
            case GunAnimIdx.HandChangeGunDown when handStatus == TwoHandStatus.TakeGunDownThrowGrenades:
                Go(TwoHandStatus.ThrowGrenadesStart);
                gunModel.OrNull()?.SetActiveWithChildren(false);
                grenadeModel.OrNull()?.SetActiveWithChildren(true);
                break;
            case GunAnimIdx.HandSniperLoad:
                UpdateSniper(STATESNIPER.endLoad);
                break;
            case GunAnimIdx.HandSniperZoomIn:
                UpdateSniper(STATESNIPER.endZoomIn);
                break;
            case GunAnimIdx.HandSniperZoomOut:
                UpdateSniper(STATESNIPER.endZoomOut);
                break;
        }
    }

    void SettleAfterReload() => SetStatusAndPlayAni(new SetStatusEvent(TwoHandStatus.Idle, ReloadSettles, Refill));
}
