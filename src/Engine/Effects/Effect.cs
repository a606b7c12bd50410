using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Plays an effect file at its object: particles, lights, sounds, shaking and marks. The object's forward direction points out
/// of the surface or along the shot. It plays each time it is enabled; one that is played again keeps what still flies.
/// </summary>
public sealed partial class Effect : Component, IDrawnInInterface
{
    static readonly EffectData none = new("", 0, [], [], [], [], null);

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
            (path, data, streams) = (value, null, []);
            if (IsActive && PlaysWhenEnabled)
                Play();
        }
    }

    public bool PlaysWhenEnabled { get; set; } = true;

    /// <summary>Begins again whenever its time is over.</summary>
    public bool Loops { get; set; }

    /// <summary>
    /// Takes the place of the colours that the file marks as tinted, as bright as they are, unless it is white. Where the file marks
    /// none, it is multiplied with all.
    /// </summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Against what the file says, for the particles that are sent from now on.</summary>
    public float SizeFactor { get; set; } = 1;

    public float RateFactor { get; set; } = 1;

    /// <summary>Degrees by which particles are turned besides what the file says.</summary>
    public float StartTurn { get; set; }

    /// <summary>How far particles are drawn out along their flight, against what the file says.</summary>
    public float StretchFactor { get; set; } = 1;

    /// <summary>Among effects, and among widgets, higher ones are drawn later.</summary>
    public int Order { get; set; }

    /// <summary>A picture in place of the first emitter's, by its resource path.</summary>
    public string Picture { get; set; } = "";

    /// <summary>The far end of a line, a flight or a current, in the world; without one it is a metre ahead.</summary>
    [Runtime] public Vector3? Target { get; set; }

    /// <summary>Height on which particles bounce; without one it is looked for below the effect.</summary>
    [Runtime] public float? Floor { get; set; }

    /// <summary>Sends out particles.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Plays, or has particles that still live.</summary>
    public bool IsAlive => IsPlaying || ParticleCount > 0;

    /// <summary>Seconds since it began.</summary>
    public float Time { get; private set; }

    public EffectData Data
    {
        get
        {
            if (data == null)
            {
                data = path == "" ? none : Resources.Effect(path);
                streams = [.. data.Emitters.Select(emitter => new ParticleStream(emitter))];
                tintsAll = !data.Emitters.Any(emitter => emitter.Tinted);
            }
            return data;
        }
    }

    /// <summary>The particles, a stream for each emitter of the file.</summary>
    public IReadOnlyList<ParticleStream> Streams => Data == none ? [] : streams;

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

    /// <summary>Width in metres of the first emitter's particles; the others keep their share of it.</summary>
    [Runtime]
    public float StartSize
    {
        get => SizeFactor * First(emitter => emitter.Size.Middle);
        set => SizeFactor = value / First(emitter => emitter.Size.Middle);
    }

    /// <summary>Particles a second of the first emitter; the others keep their share of it.</summary>
    [Runtime]
    public float Rate
    {
        get => RateFactor * First(emitter => emitter.Rate);
        set => RateFactor = value / First(emitter => emitter.Rate);
    }

    float First(Func<EmitterData, float> number) =>
        Data.Emitters.Length > 0 && number(data!.Emitters[0]) is var value and not 0 ? value : 1;

    /// <summary>Begins from the start of the file; what still flies goes on.</summary>
    public void Play(bool withChildren = true)
    {
        var now = Data;
        (Time, soundsPlayed, IsPlaying, isNew, hasBegun) = (0, 0, path != "", true, false);
        lastPlace = Transform.Position;
        foreach (var stream in streams)
            (stream.Owed, stream.NextBurst) = (0, stream.Data.After);
        if (withChildren)
            ForChildren(static effect => effect.Play());
    }

    /// <summary>Begins at once from where it is: it may be moved, and begin elsewhere, in the same frame.</summary>
    public void PlayHere()
    {
        Play();
        Begin();
        SendBeginning();
    }

    /// <summary>Sends out nothing more; what flies lives to its end.</summary>
    public void Stop(bool withChildren = true)
    {
        IsPlaying = false;
        if (withChildren)
            ForChildren(static effect => effect.Stop());
    }

    /// <summary>Takes away all particles at once.</summary>
    public void Clear(bool withChildren = true)
    {
        foreach (var stream in streams)
            stream.Count = stream.Seen = 0;
        if (withChildren)
            ForChildren(static effect => effect.Clear());
    }

    public void Restart(bool withChildren = true)
    {
        Clear(withChildren);
        Play(withChildren);
    }

    void ForChildren(Action<Effect> call)
    {
        foreach (var child in Transform)
            ForAll(child, call);
    }

    static void ForAll(Transform place, Action<Effect> call)
    {
        if (place.SceneObject.GetComponent<Effect>() is { } effect)
        {
            call(effect);                           // goes on to those below it by itself
            return;
        }
        foreach (var child in place)
            ForAll(child, call);
    }

    internal override void Register(bool isActive) => WidgetNode.Register(this, isActive);

    protected internal override void OnEnabled()
    {
        Active.Join(this);
        if (PlaysWhenEnabled)
            Play(withChildren: false);
    }

    protected internal override void OnDisabled()
    {
        Active.Leave(this);
        Stop(withChildren: false);
        Clear(withChildren: false);
    }
}
