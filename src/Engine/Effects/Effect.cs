using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Plays an effect file at its object: particles, lights, sounds, camera shake and decals. The object's forward
/// direction points out of the surface or along the shot. The effect plays each time it is enabled. If it is
/// played again, existing particles remain.
/// </summary>
public sealed partial class Effect : Component, IDrawnInInterface
{
    static readonly EffectData emptyData = new("", 0, [], [], [], [], null);

    string path = "";
    EffectData? data;
    ParticleStream[] streams = [];

    public static ActiveList<Effect> Active { get; } = new();

    /// <summary>The effect's file, such as "Effects/EF_Blood_Pool".</summary>
    public string Path
    {
        get => path;
        set
        {
            if (path == value)
                return;
            (path, data, streams, IsPlaying) = (value, null, [], false);
            if (IsActive && PlaysWhenEnabled)
                Play();
        }
    }

    public bool PlaysWhenEnabled { get; set; } = true;

    /// <summary>Whether it restarts when its duration has passed.</summary>
    public bool Loops { get; set; }

    /// <summary>
    /// Replaces the colours that the file marks as tinted, but keeps their brightness; white changes nothing. If the file
    /// marks none, it is multiplied with all colours.
    /// </summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Factor for the size of the particles that are emitted from now on.</summary>
    public float SizeFactor { get; set; } = 1;

    /// <summary>Factor for the number of particles per second.</summary>
    public float RateFactor { get; set; } = 1;

    /// <summary>Degrees added to the initial rotation of the particles.</summary>
    public float StartRotation { get; set; }

    /// <summary>Factor for the length by which particles are stretched along their flight.</summary>
    public float StretchFactor { get; set; } = 1;

    /// <summary>Drawing order among effects and among widgets: higher ones are drawn later.</summary>
    public int Order { get; set; }

    /// <summary>Resource path of a texture that replaces that of the first emitter; empty for none.</summary>
    public string Texture { get; set; } = "";

    /// <summary>
    /// The end of a line, flight or lightning arc, in world space; if null, one metre ahead in the effect's local space.
    /// </summary>
    [Runtime] public Vector3? Target { get; set; }

    /// <summary>Height at which particles bounce; if null, the floor below the effect is used.</summary>
    [Runtime] public float? FloorHeight { get; set; }

    /// <summary>Whether it emits particles.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Whether it is playing or still has particles.</summary>
    public bool IsAlive => IsPlaying || ParticleCount > 0;

    /// <summary>Seconds since it started, or since its last loop started.</summary>
    public float Time { get; private set; }

    public EffectData Data
    {
        get
        {
            if (data == null)
            {
                data = path == "" ? emptyData : Resources.Effect(path);
                streams = [.. data.Emitters.Select(emitter => new ParticleStream(emitter))];
                tintsAllParticles = !data.Emitters.Any(emitter => emitter.IsTinted);
            }
            return data;
        }
    }

    /// <summary>Whether a change of this file may change the loaded data. A placeholder is replaced as soon as any file is corrected.</summary>
    internal bool DependsOn(string file) => data != null && (data.Sources.Count == 0 || data.Sources.Contains(file));

    /// <summary>The particles, with one stream per emitter of the file.</summary>
    public IReadOnlyList<ParticleStream> Streams => Data == emptyData ? [] : streams;

    public int ParticleCount
    {
        get
        {
            int count = 0;
            foreach (var stream in streams)
                count += stream.Count;
            return count;
        }
    }

    /// <summary>Width of the first emitter's particles in metres. Setting it scales all emitters by the same factor.</summary>
    [Runtime]
    public float StartSize
    {
        get => SizeFactor * GetFirst(emitter => emitter.Size.Midpoint);
        set => SizeFactor = value / GetFirst(emitter => emitter.Size.Midpoint);
    }

    /// <summary>Particles per second of the first emitter. Setting it scales all emitters by the same factor.</summary>
    [Runtime]
    public float Rate
    {
        get => RateFactor * GetFirst(emitter => emitter.Rate);
        set => RateFactor = value / GetFirst(emitter => emitter.Rate);
    }

    /// <summary>Returns a number of the first emitter; 1 if it is 0 or there is no emitter, because callers divide by it.</summary>
    float GetFirst(Func<EmitterData, float> number)
    {
        float value = Data.Emitters.Length > 0 ? number(Data.Emitters[0]) : 0;
        return value != 0 ? value : 1;
    }

    /// <summary>Plays the effect from its start. Existing particles remain.</summary>
    public void Play(bool withChildren = true)
    {
        _ = Data;                                   // creates the streams
        (Time, soundsPlayed, IsPlaying, isNew, hasStarted) = (0, 0, path != "", true, false);
        lastPosition = Transform.Position;
        foreach (var stream in streams)
            (stream.PendingParticles, stream.NextBurst) = (0, stream.Data.Delay);
        if (withChildren)
            CallChildren(static effect => effect.Play());
    }

    /// <summary>Plays the effect at once where it is, so that it can be moved and played again in the same frame.</summary>
    public void PlayHere()
    {
        Play();
        UpdateScale();
        StartEmitting();
    }

    /// <summary>Stops emitting. Existing particles live out their lifetime.</summary>
    public void Stop(bool withChildren = true)
    {
        IsPlaying = false;
        if (withChildren)
            CallChildren(static effect => effect.Stop());
    }

    /// <summary>Removes all particles immediately.</summary>
    public void Clear(bool withChildren = true)
    {
        foreach (var stream in streams)
            stream.Count = stream.ShownCount = 0;
        if (withChildren)
            CallChildren(static effect => effect.Clear());
    }

    /// <summary>Removes all particles, and plays the effect from its start.</summary>
    public void Restart(bool withChildren = true)
    {
        Clear(withChildren);
        Play(withChildren);
    }

    void CallChildren(Action<Effect> call)
    {
        foreach (var child in Transform)
            CallTopEffects(child, call);
    }

    static void CallTopEffects(Transform transform, Action<Effect> call)
    {
        if (transform.SceneObject.GetComponent<Effect>() is { } effect)
        {
            call(effect);                           // this also calls the effects below it
            return;
        }
        foreach (var child in transform)
            CallTopEffects(child, call);
    }

    internal override void SetRegistered(bool isActive) => WidgetNode.Register(this, isActive);

    protected internal override void OnEnabled()
    {
        Active.Add(this);
        if (PlaysWhenEnabled)
            Play(withChildren: false);
    }

    protected internal override void OnDisabled()
    {
        Active.Remove(this);
        Stop(withChildren: false);
        Clear(withChildren: false);
    }
}
