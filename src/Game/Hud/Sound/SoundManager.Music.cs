using Morvane.Engine;

namespace QProject;

// The music: one track for the start, one for the map, and several for the battles, which begin with a different one each
// time.
public sealed partial class SoundManager
{
    /// <summary>The previous track, which fades out under the new one.</summary>
    SoundPlayer? previousTrack;

    /// <summary>Plays from the first logo until the map is shown.</summary>
    public void PlayTitle()
    {
        bgAuSourceSound = PlayBGMusic2DHaveControl(GetPath((int)EffectID.s_Title), isExclusive: true);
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
            resultSound.OrNull()?.FadeTo(0, FadeSeconds);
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
        var track = Game.curSceneID switch
        {
            SceneID.Map => EffectID.s_InMap,
            >= SceneID.Hospital and <= SceneID.Biolab when !Game.isGameEnded => EffectID.s_InBattle_Train,
            _ => default,
        };
        if (track == default)
        {
            StopSoundBack();
            return;
        }
        var sound = GetFreeAudioClip(GetPath((int)track));
        if (music.Sound != sound)
            music = ChangeMusic(music, sound);
        SetBackSoundVolume(1);
        if (!music.IsPlaying)
            music.Play();
    }

    SoundPlayer ChangeMusic(SoundPlayer previous, Sound? sound)
    {
        var music = previousTrack ?? SceneObject.AddComponent<SoundPlayer>();
        music.Stop();
        (music.Sound, music.Volume, music.Group, music.Loop) = (sound, 0, SoundGroup.Music, true);
        (bgAuSourceSound, previousTrack) = (music, previous);
        StartRoutine(FadeOutMusic(previous));
        return music;
    }

    IEnumerator<Wait> FadeOutMusic(SoundPlayer previous)
    {
        previous.FadeTo(0, FadeSeconds);
        yield return Wait.RealSeconds(FadeSeconds);
        if (previous != bgAuSourceSound)
            previous.Stop();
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

    IEnumerator<Wait> SetBackgroundVolumeDelay(float volume, float delaySeconds)
    {
        yield return Wait.Seconds(delaySeconds);
        SetBackSoundVolume(volume);
    }
}
