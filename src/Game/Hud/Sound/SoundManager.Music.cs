using Morvane.Engine;

namespace QProject;

/// <summary>The music: one piece for the map, several for the battles, each of which begins with another.</summary>
public sealed partial class SoundManager
{
    /// <summary>Takes over the player's switch for music, and what the scene wants to hear.</summary>
    public void SetEnableSoundBG()
    {
        if (!Record.isEnableSoundBG)
        {
            StopSoundBack();
            return;
        }
        if (bgAuSourceSound == null)
        {
            bgAuSourceSound = PlayBGMusic2DHaveControl(PathOf((int)EffectID.s_InMap), isControl: true);
            if (bgAuSourceSound != null)
                bgAuSourceSound.Group = SoundGroup.Music;
        }
        PlayBackSound();
    }

    public void PlayBackSound()
    {
        if (bgAuSourceSound is not { } music)
            return;
        var piece = Game.curSceneID switch
        {
            SceneID.Map => EffectID.s_InMap,
            >= SceneID.Hospital and <= SceneID.Biolab => EffectID.s_InBattle_Train,
            _ => default,
        };
        if (piece == default)
        {
            StopSoundBack();
            return;
        }
        var sound = GetFreeAudioClip(PathOf((int)piece));
        if (music.Sound != sound)
        {
            music.Stop();
            music.Sound = sound;
        }
        music.Loop = true;
        SetBackSoundVolume(1);
        if (!music.IsPlaying)
            music.Play();
    }

    /// <summary>Fades out; the piece goes on unheard.</summary>
    public void StopSoundBack() => bgAuSourceSound?.FadeTo(0, FadeSeconds);

    public void PauseSoundBack()
    {
        bgAuSourceSound?.Pause();
        StopFlames();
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
