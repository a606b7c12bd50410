using Morvane.Engine;

namespace QProject;

// The states of the hands: what happens when each begins, and when its clip has ended.
public sealed partial class GunController
{
    /// <summary>Seconds between the end of the reload clip and the full magazine.</summary>
    const float RefillDelay = 0.2f;

    /// <summary>Seconds into the shooting clip at which the pump or bolt is heard.</summary>
    const float LoadSoundDelay = 0.2f;

    /// <summary>A state of the hands: what happens when it begins, and when its clip has ended.</summary>
    sealed class HandState
    {
        public required Action<GunController> Begin { get; init; }

        public GunAnimIdx? Clip { get; init; }

        /// <summary>Also runs when the hands are already in another state, because a clip may end late.</summary>
        public Action<GunController> End { get; init; } = static _ => { };
    }

    static readonly Dictionary<TwoHandStatus, HandState> handStates = new()
    {
        [TwoHandStatus.BringGunUp] = new()
        {
            Begin = static gun =>
            {
                if (gun.gunLoader?.configAnim is { } config)
                    gun.handModel.OrNull()?.Transform.SetLocal(config.hlocalPosition, config.hlocalRotation, config.hlocalScale);
                gun.PlayHandAndGunClips("ChangeGunUp");
                BattleScreen?.HideTargetPanel(delay: 0);
            },
            Clip = GunAnimIdx.HandChangeGunUp,
            End = static gun =>
            {
                gun.Go(TwoHandStatus.Idle);
                BattleScreen?.ShowTargetPanel(delay: 0);
            },
        },
        [TwoHandStatus.Idle] = new()
        {
            Begin = static gun =>
            {
                gun.isZoomInSlider = false;         // a shot may have interrupted the zoom
                gun.PlayHandAnimationLoop("HandIdle");
                gun.PlayGunAnimationLoop("GunIdle");
            },
        },
        [TwoHandStatus.ShootStart] = new()
        {
            Begin = static gun =>
            {
                gun.isShootStartDone |= gun.isShoot3Steps;
                gun.isStartShooting |= gun.isShoot3Steps;
                gun.PlayHandAndGunClips("ShootStart");
                if (!gun.IsSniperGun())             // sniper rifles have a separate clip for loading
                    SoundManager.instance.GunLoadAfterShot(gun, LoadSoundDelay / gun.gunAnimSpeed);
                gun.ShakeCamera("AnimCamShotStart");
            },
            Clip = GunAnimIdx.HandShootStart,
            End = static gun =>
            {
                if (gun.isShoot3Steps)
                    gun.isShootStartDone = true;
                else if (gun.IsSniperGun())
                    gun.UpdateSniper(STATESNIPER.endShoot);
                else
                    gun.Go(TwoHandStatus.Idle);
            },
        },
        [TwoHandStatus.ShootIdle] = new()
        {
            Begin = static gun =>
            {
                if (!gun.isShoot3Steps || !gun.isShootStartDone)
                    return;
                gun.isShootStartDone = false;
                gun.PlayHandAnimationLoop("HandShootIdle");
                gun.PlayGunAnimationLoop("GunShootIdle");
                if (gun.IsCameraFree)
                    gun.PlayCamAnimationLoop("AnimCamShot");
            },
        },
        [TwoHandStatus.ShootEnd] = new()
        {
            Begin = static gun =>
            {
                gun.isStartShooting = false;
                gun.PlayHandAndGunClips("ShootEnd");
                gun.ShakeCamera("AnimCamShotEnd");
            },
            Clip = GunAnimIdx.HandShootEnd,
            End = static gun =>
            {
                if (!gun.isStartShooting)
                    gun.Go(TwoHandStatus.Idle);
            },
        },
        [TwoHandStatus.Reloading] = new()
        {
            Begin = static gun =>
            {
                gun.isStartShooting = false;
                gun.PlayHandAndGunClips(gun.gunID == Crossbow && gun.curBullet > 0 ? "PartReload" : "Reload");
                gun.PlayReloadSound();
                gun.ShakeCamera("AnimCamShotEnd");
                BattleScreen?.HideTargetPanel(delay: 0);
            },
            Clip = GunAnimIdx.HandReload,
            End = static gun => gun.FinishReload(),
        },
        [TwoHandStatus.TakeGunDownChangeGun] = new()
        {
            Begin = static gun => gun.LowerGun(),
            Clip = GunAnimIdx.HandChangeGunDown,
            End = static gun =>
            {
                if (gun.handStatus is TwoHandStatus.TakeGunDownChangeGun or TwoHandStatus.Idle)
                    gun.UnLoadGun();
            },
        },
        [TwoHandStatus.TakeGunDownThrowGrenades] = new()
        {
            Begin = static gun => gun.LowerGun(),
            Clip = GunAnimIdx.HandChangeGunDown,
            End = static gun =>
            {
                if (gun.handStatus != TwoHandStatus.TakeGunDownThrowGrenades)
                    return;
                gun.Go(TwoHandStatus.ThrowGrenadesStart);
                gun.gunModel.OrNull()?.SetActiveWithChildren(false);
                gun.grenadeModel.OrNull()?.SetActiveWithChildren(true);
            },
        },
        [TwoHandStatus.ThrowGrenadesStart] = new()
        {
            Begin = static gun =>
            {
                if (gun.gunLoader?.configAnim is { } config)
                    gun.handModel.OrNull()?.Transform.SetLocal(config.glocalPosition, config.glocalRotation, config.glocalScale);
                gun.PlayHandAnimation("HandThrowGrenadeStart");
                SoundManager.instance.PlayAudio2D(EffectID.GrenadePin);
                gun.PlayGrenadeAnimation("ThrowGrenadeStart");
            },
            Clip = GunAnimIdx.HandThrowGrenadeStart,
            End = static gun => gun.Go(TwoHandStatus.ThrowGrenadesIdle),
        },
        [TwoHandStatus.ThrowGrenadesIdle] = new()
        {
            Begin = static gun =>
            {
                gun.PlayHandAnimation("HandThrowGrenadeIdle");
                gun.PlayGrenadeAnimation("ThrowGrenadeIdle");
            },
            Clip = GunAnimIdx.HandThrowGrenadeIdle,
            End = static gun => gun.Go(TwoHandStatus.ThrowGrenadesEnd),
        },
        [TwoHandStatus.ThrowGrenadesEnd] = new()
        {
            Begin = static gun =>
            {
                gun.PlayHandAnimation("HandThrowGrenadeEnd");
                gun.grenadeModel.OrNull()?.SetActiveWithChildren(false);
                Game.player.OrNull()?.OnThrowingGrenades();
            },
            Clip = GunAnimIdx.HandThrowGrenadeEnd,
            End = static gun =>
            {
                gun.Go(TwoHandStatus.BringGunUp);
                gun.gunModel.OrNull()?.SetActiveWithChildren(true);
            },
        },
        [TwoHandStatus.SniperLoad] = CreateScopeState(STATESNIPER.load, GunAnimIdx.HandSniperLoad, STATESNIPER.endLoad),
        [TwoHandStatus.SniperZoomIn] = CreateScopeState(STATESNIPER.zoomIn, GunAnimIdx.HandSniperZoomIn, STATESNIPER.endZoomIn),
        [TwoHandStatus.SniperZoomOut] = CreateScopeState(STATESNIPER.zoomOut, GunAnimIdx.HandSniperZoomOut, STATESNIPER.endZoomOut),
    };

    static HandState CreateScopeState(STATESNIPER firstStep, GunAnimIdx clip, STATESNIPER lastStep) =>
        new() { Begin = gun => gun.UpdateSniper(firstStep), Clip = clip, End = gun => gun.UpdateSniper(lastStep) };

    void FinishReload() => SetStatusAndPlayAni(new SetStatusEvent(TwoHandStatus.Idle, RefillDelay, Refill));

    void LowerGun()
    {
        PlayHandAndGunClips("ChangeGunDown");
        SoundManager.instance.PlayAudio2D(EffectID.GunChange);
        BattleScreen?.HideTargetPanel(delay: 0);
    }
}
