using Morvane.Engine;

namespace QProject;

/// <summary>
/// The music: one track for the start, one for the map, and several for the battles,
/// which begin with a different one each time.
/// </summary>
public sealed partial class SoundManager
{
    /// <summary>The previous track, which fades out under the new one.</summary>
    SoundPlayer? lastPiece;

    /// <summary>Plays from the first logo until the map is shown.</summary>
    public void PlayTitle()
    {
        bgAuSourceSound = PlayBGMusic2DHaveControl(PathOf((int)EffectID.s_Title), isControl: true);
        if (bgAuSourceSound is { } music)
            (music.Group, music.Loop) = (SoundGroup.Music, true);
    }

    /// <summary>
    /// Called when the game resumes, and after a scene was loaded. Applies the player's option for
    /// music, and plays the track of the scene.
    /// </summary>
    public void SetEnableSoundBG()
    {
        Sounds.ResumeEffects();
        if (Game.curSceneID == SceneID.Map)
            verdict.OrNull()?.FadeTo(0, FadeSeconds);
        if (!Record.isEnableSoundBG)
        {
            StopSoundBack();
            return;
        }
        PlayBackSound();
    }

    public void PlayBackSound()
    {
        var music = bgAuSourceSound ??= SceneObject.AddComponent<SoundPlayer>();    // the first track fades in from silence
        var piece = Game.curSceneID switch
        {
            SceneID.Map => EffectID.s_InMap,
            >= SceneID.Hospital and <= SceneID.Biolab when !Game.isGameEnded => EffectID.s_InBattle_Train,
            _ => default,
        };
        if (piece == default)
        {
            StopSoundBack();
            return;
        }
        var sound = GetFreeAudioClip(PathOf((int)piece));
        if (music.Sound != sound)
            music = ChangeMusic(music, sound);
        SetBackSoundVolume(1);
        if (!music.IsPlaying)
            music.Play();
    }

    SoundPlayer ChangeMusic(SoundPlayer old, Sound? sound)
    {
        var music = lastPiece ?? SceneObject.AddComponent<SoundPlayer>();
        music.Stop();
        (music.Sound, music.Volume, music.Group, music.Loop) = (sound, 0, SoundGroup.Music, true);
        (bgAuSourceSound, lastPiece) = (music, old);
        StartRoutine(FadeOutMusic(old));
        return music;
    }

    IEnumerator<Wait> FadeOutMusic(SoundPlayer old)
    {
        old.FadeTo(0, FadeSeconds);
        yield return Wait.RealSeconds(FadeSeconds);
        if (old != bgAuSourceSound)
            old.Stop();
    }

    /// <summary>Fades the music out. The track continues silently.</summary>
    public void StopSoundBack() => bgAuSourceSound?.FadeTo(0, FadeSeconds);

    /// <summary>Called when the game is paused. Pauses the music and all other sounds.</summary>
    public void PauseSoundBack()
    {
        bgAuSourceSound?.Pause();
        StopFlames();
        Sounds.PauseEffects();
    }

    public void SetBackSoundVolume(float volume)
    {
        if (Record.isEnableSoundBG)
            bgAuSourceSound?.FadeTo(volume, FadeSeconds);
    }

    public void SetBackSoundVolume(float volume, float delay) => StartRoutine(SetBackgroundVolumeDelay(volume, delay));

    IEnumerator<Wait> SetBackgroundVolumeDelay(float volume, float delay)
    {
        yield return Wait.Seconds(delay);
        SetBackSoundVolume(volume);
    }
}
