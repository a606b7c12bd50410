using Morvane.Engine;

namespace QProject;

/// <summary>
/// Makes every sound of the game: sounds that play once, sounds that their caller can stop, three that go round, and the music
/// of the scene. What happens in a battle has methods of its own beside these.
/// </summary>
public sealed partial class SoundManager : SingletonMono<SoundManager>
{
    const float FadeSeconds = 2;

    readonly Dictionary<string, SourcePool> pools = [];

    [Runtime] public SoundPlayer? bgAuSourceSound;

    SoundPlayer? flames;

    static bool AreEffectsOn => Record.isEnableSoundEffect;

    protected override void OnFirstFrame()
    {
        SceneObject.KeepAcrossScenes = true;
        LoadingManager.instance.LoadingSceneEnd += SetEnableSoundBG;
    }

    /// <summary>Has the samples of all sounds ready before the first of them is heard.</summary>
    public void InitAllResource() => InitsEff(Tables.configEff.GetAllConfig());

    public void InitsEff(List<EffConfig> rows)
    {
        foreach (var row in rows)
            if (row.type == "sound")
                InitEff(row.path);
    }

    public void InitEff(string path) => GetFreeAudioClip(path);

    public void InitSoundGunAtLoad(GunConfigRecord? configAnim)
    {
        if (configAnim == null)
            return;
        foreach (int id in (ReadOnlySpan<int>)[configAnim.soundReload, configAnim.soundShoot, configAnim.soundShootEnd, configAnim.soundShootStart, configAnim.soundLoad])
            if (id >= 0)
                InitEff(PathOf(id));
    }

    /// <summary>Ends the roar of the flame thrower, which lasts until the trigger is let go or the tank is empty.</summary>
    public void StopFlames() => flames.OrNull()?.Stop();

    static string PathOf(int id) => QUtil.GetPathEffByID((EffectID)id);

    /// <summary>None for a path without a sound: many numbers have none.</summary>
    public Sound? GetFreeAudioClip(string name) => name == "" ? null : Resources.Sound(name);

    SourcePool PoolOf(string path)
    {
        if (!pools.TryGetValue(path, out var pool))
            pools[path] = pool = new SourcePool(new SceneObject(path, Transform));
        return pool;
    }

    /// <summary>Plays a sound once; answers its length in seconds, 0 when nothing is heard.</summary>
    public float PlayAudio2D(string filename, float delay = 0, float volume = 1, float addPitch = 0)
    {
        if (!AreEffectsOn || GetFreeAudioClip(filename) is not { } sound)
            return 0;
        if (Sounds.IsBeginning(sound, delay))
            return sound.Length;
        bool isFlames = SourcePool.IsFlames(filename);
        if (isFlames && flames is { IsPlaying: true })
            return 0;
        var source = isFlames ? flames ??= PoolOf(filename).Take() : PoolOf(filename).Take();
        (source.Sound, source.Volume, source.Pitch, source.Loop) = (sound, volume, 1 + addPitch, isFlames);
        source.Play(delay);
        return sound.Length;
    }

    public float PlayAudio2D(EffectID id, float delay = 0, float volume = 1, float addPitch = 0) => PlayAudio2D(PathOf((int)id), delay, volume, addPitch);

    /// <summary>Plays a sound that the caller can stop. With control its source is never taken for another.</summary>
    public SoundPlayer? PlayAudio2DHaveControl(string filename, bool isControl, float delay = 0) =>
        AreEffectsOn ? PlayControlled(filename, isControl, delay) : null;

    public SoundPlayer? PlayBGMusic2DHaveControl(string filename, bool isControl) => Record.isEnableSoundBG ? PlayControlled(filename, isControl) : null;

    SoundPlayer? PlayControlled(string path, bool isControl, float delay = 0)
    {
        if (GetFreeAudioClip(path) is not { } sound)
            return null;
        var pool = PoolOf(path);
        var source = pool.Take();
        if (isControl)
            pool.GiveAway(source);
        (source.Sound, source.Volume) = (sound, 1);
        source.Play(delay);
        return source;
    }
}
