using Morvane.Engine;

namespace QProject;

// Plays the animation clips of hands, gun, grenade and camera. Missing clips are ignored.
public sealed partial class GunController
{
    // In seconds. Clips longer than ShortClip fade in for LongFade.
    const float ShortClip = 0.2f, LongFade = 0.2f, ShortFade = 0.1f, ReloadFade = 0.1f, GrenadeFade = 0.05f, CameraFade = 0.05f;

    /// <summary>
    /// Fade into the first idle after the gun was raised. Short, because that clip already ends in the idle pose.
    /// </summary>
    const float SettleFade = 0.03f;

    /// <summary>Shakes the player's view.</summary>
    public ClipPlayer? CameraAnimationShake;

    // For the clips of the gun in hand
    [Runtime] public ClipPlayer? handAnimation, gunAnimation, grenadeAnimation, camAnimation;

    /// <summary>Other camera animations, such as those of attacks and explosions. Shots do not interrupt them.</summary>
    [Runtime] public CameraAnim? camIsPlaying;

    /// <summary>Playback speed of the shooting clips. Guns that fire faster play them faster.</summary>
    [Runtime] public float gunAnimSpeed = 1;

    bool IsCameraFree => camIsPlaying.OrNull()?.isPlayingAnim() != true;

    void PlayHandAndGunClips(string clip)
    {
        PlayHandAnimation("Hand" + clip);
        PlayGunAnimation("Gun" + clip);
    }

    void ShakeCamera(string clip)
    {
        if (IsCameraFree)
            PlayCamAnimation(clip);
    }

    public void PlayHandAnimation(string clip) => PlayOnce(handAnimation, clip);

    public void PlayGunAnimation(string clip) => PlayOnce(gunAnimation, clip);

    void PlayOnce(ClipPlayer? player, string clip)
    {
        if (player.OrNull()?[clip] is not { } state)
            return;
        if (clip.EndsWith("ChangeGunUp", StringComparison.Ordinal))
        {
            state.Time = 0;
            player!.Play(clip);
        }
        else
        {
            Start(player!, state, GetFade(state, ShortFade));
        }
        state.Wrap = WrapMode.Once;
    }

    public void PlayHandAnimationLoop(string clip) => PlayLoop(handAnimation, clip, _ => ShortFade);

    public void PlayGunAnimationLoop(string clip) => PlayLoop(gunAnimation, clip, state => state.Length / 2);

    void PlayLoop(ClipPlayer? player, string clip, Func<ClipState, float> getShortFade)
    {
        if (player.OrNull()?[clip] is not { } state)
            return;
        state.Wrap = WrapMode.Loop;
        string raiseClip = (clip.StartsWith("Hand", StringComparison.Ordinal) ? "Hand" : "Gun") + "ChangeGunUp";
        bool isBeingRaised = !IsShootClip(clip) && player![raiseClip] is { IsPlaying: true };
        Start(player!, state, isBeingRaised ? SettleFade : GetFade(state, getShortFade(state)));
    }

    static float GetFade(ClipState state, float shortFade) =>
        state.Name.EndsWith("Reload", StringComparison.Ordinal) ? ReloadFade : state.Length > ShortClip ? LongFade : shortFade;

    static bool IsShootClip(string clip) => clip.EndsWith("ShootStart", StringComparison.Ordinal) || clip.EndsWith("ShootIdle", StringComparison.Ordinal)
        || clip.EndsWith("SniperLoad", StringComparison.Ordinal);

    void Start(ClipPlayer player, ClipState state, float fade, bool afterOthers = false)
    {
        if (IsShootClip(state.Name) || state.Name is "AnimCamShotStart" or "AnimCamShot")
            state.Speed = gunAnimSpeed;
        player.CrossFadeQueued(state.Name, fade, afterOthers);
    }

    public void PlayCamAnimation(string clip) => PlayCamera(clip, WrapMode.Once, _ => CameraFade);

    public void PlayCamAnimationLoop(string clip) => PlayCamera(clip, WrapMode.Loop, state => state.Length / 2);

    void PlayCamera(string clip, WrapMode wrap, Func<ClipState, float> getShortFade)
    {
        if (camAnimation.OrNull()?[clip] is not { } state)
            return;
        Start(camAnimation!, state, GetFade(state, getShortFade(state)));
        state.Wrap = wrap;
    }

    public void PlayGrenadeAnimation(string clip)
    {
        if (grenadeAnimation.OrNull()?[clip] != null)
            grenadeAnimation!.CrossFade(clip, GrenadeFade);
    }
}
