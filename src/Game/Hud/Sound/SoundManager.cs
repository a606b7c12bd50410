using Morvane.Engine;

namespace QProject;

/// <summary>
/// Plays all sounds of the game: sounds that play once, sounds that the caller can stop, three that loop, and the music of
/// the scene. The events of a battle have their own methods.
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

    /// <summary>Loads the samples of all sounds before they are needed.</summary>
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
        var sounds = (ReadOnlySpan<int>)
            [configAnim.soundReload, configAnim.soundShoot, configAnim.soundShootEnd, configAnim.soundShootStart, configAnim.soundLoad];
        foreach (int id in sounds)
            if (id >= 0)
                InitEff(GetPath(id));
    }

    /// <summary>Ends the sound of the flame thrower, which loops until the trigger is released or the tank is empty.</summary>
    public void StopFlames() => flames.OrNull()?.Stop();

    static string GetPath(int id) => QUtil.GetPathEffByID((EffectID)id);

    /// <summary>Returns null if the path is empty, because many ids have no sound.</summary>
    public Sound? GetFreeAudioClip(string name) => name == "" ? null : Resources.Sound(name);

    SourcePool GetPool(string path)
    {
        if (!pools.TryGetValue(path, out var pool))
            pools[path] = pool = new SourcePool(new SceneObject(path, Transform));
        return pool;
    }

    /// <summary>Plays a sound once. Returns its length in seconds; 0 if it is not played.</summary>
    public float PlayAudio2D(string filename, float delay = 0, float volume = 1, float addPitch = 0)
    {
        if (!AreEffectsOn || GetFreeAudioClip(filename) is not { } sound)
            return 0;
        if (Sounds.IsAlreadyStarting(sound, delay))
            return sound.Length;
        bool isFlames = SourcePool.IsFlames(filename);
        if (isFlames && flames is { IsPlaying: true })
            return 0;
        var source = isFlames ? flames ??= GetPool(filename).GetNext() : GetPool(filename).GetNext();
        (source.Sound, source.Volume, source.Pitch, source.Loop) = (sound, volume, 1 + addPitch, isFlames);
        source.Play(delay);
        return sound.Length;
    }

    /// <inheritdoc cref="PlayAudio2D(string, float, float, float)"/>
    public float PlayAudio2D(EffectID filename, float delay = 0, float volume = 1, float addPitch = 0) =>
        PlayAudio2D(GetPath((int)filename), delay, volume, addPitch);

    /// <summary>
    /// Plays a sound that the caller can stop. With <paramref name="isExclusive"/> its source is never reused for another one.
    /// </summary>
    public SoundPlayer? PlayAudio2DHaveControl(string filename, bool isExclusive, float delaySeconds = 0) =>
        AreEffectsOn ? PlayControlled(filename, isExclusive, delaySeconds) : null;

    public SoundPlayer? PlayBGMusic2DHaveControl(string filename, bool isExclusive) => Record.isEnableSoundBG ? PlayControlled(filename, isExclusive) : null;

    SoundPlayer? PlayControlled(string path, bool isExclusive, float delaySeconds = 0)
    {
        if (GetFreeAudioClip(path) is not { } sound)
            return null;
        var pool = GetPool(path);
        var source = pool.GetNext();
        if (isExclusive)
            pool.Detach(source);
        (source.Sound, source.Volume) = (sound, 1);
        source.Play(delaySeconds);
        return source;
    }
}
