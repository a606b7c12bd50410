namespace Morvane.Engine;

/// <summary>
/// Plays clips by name on the <see cref="Figure"/> of its object, or on the object and its children if there is none. The
/// pose is frozen while the component is disabled. Clips on higher layers hide those on lower ones until they end.
/// </summary>
public sealed partial class ClipPlayer : Component, ICopyCallback
{
    readonly Dictionary<string, ClipState> statesByName = [];
    readonly List<ClipState> states = [], playing = [];
    readonly List<(ClipState State, float Seconds)> queued = [];

    /// <summary>Paths of the initial clips, each added under its own name.</summary>
    [PathOf(typeof(Clip))]
    public string[] Clips { get; set; } = [];

    /// <summary>
    /// The clip to play if no name is given. With PlaysAutomatically it starts when the component is
    /// enabled, unless another clip is playing.
    /// </summary>
    public string DefaultClip { get; set; } = "";

    public bool PlaysAutomatically { get; set; } = true;

    /// <summary>Wrap mode for states that set none.</summary>
    public WrapMode Wrap { get; set; }

    /// <summary>Whether it uses real time, and so continues while game time is stopped.</summary>
    public bool IgnoreTimeScale { get; set; }

    public IReadOnlyList<ClipState> States => states;

    /// <summary>The state of the clip with this name, or null.</summary>
    public ClipState? this[string name] => statesByName.GetValueOrDefault(name);

    /// <summary>Whether any clip plays.</summary>
    public bool IsPlaying => playing.Count > 0;

    /// <summary>Adds a clip under a name, and replaces the one that had it.</summary>
    public ClipState Add(Clip clip, string? name = null)
    {
        name ??= clip.Name;
        Remove(name);
        var state = new ClipState(this, name, clip);
        statesByName[name] = state;
        states.Add(state);
        targetWithoutFigure = null;
        return state;
    }

    public void Remove(string name)
    {
        if (!statesByName.Remove(name, out var state))
            return;
        StopState(state);
        states.Remove(state);
    }

    /// <summary>
    /// Plays a clip immediately, from its current time, and stops the others on its layer, or all
    /// others. Returns false if there is no such clip.
    /// </summary>
    public bool Play(string name = "", bool stopAll = false)
    {
        if (Find(name) is not { } state)
            return false;
        StopOthers(state, stopAll);
        Start(state);
        state.Weight = 1;
        EndFade();
        return true;
    }

    /// <summary>Fades to a clip from its current time, and stops the others on its layer. A playing clip continues.</summary>
    public bool CrossFade(string name = "", float seconds = 0.3f)
    {
        if (Find(name) is not { } state)
            return false;
        if (state.IsPlaying && state.Weight == 1 && !HasOthersOnLayer(state))
            return true;
        StartFade(seconds);
        StopOthers(state, all: false);
        Start(state);
        state.Weight = 1;
        return true;
    }

    /// <summary>Fades to a clip from its start, immediately or when the others on its layer have ended.</summary>
    public bool CrossFadeQueued(string name = "", float seconds = 0.3f, bool afterOthers = false)
    {
        if (Find(name) is not { } state)
            return false;
        if (afterOthers)
        {
            queued.Add((state, seconds));
            return true;
        }
        StartFade(seconds);
        StopOthers(state, all: false);
        StopState(state);
        Start(state);
        state.Weight = 1;
        return true;
    }

    /// <summary>Plays a clip together with the others, and fades its weight to this value in this many seconds.</summary>
    public bool Blend(string name = "", float weight = 1, float seconds = 0.3f)
    {
        if (Find(name) is not { } state)
            return false;
        if (state.IsPlaying && state.IsFadingTo(weight))
            return true;
        StartFade(seconds);
        if (!state.IsPlaying)
            state.Weight = 0;
        Start(state);
        if (seconds > 0)
            state.FadeTo(weight, seconds);
        else
            state.Weight = weight;
        return true;
    }

    /// <summary>Stops all clips and resets them to their start. The pose stays as it is.</summary>
    public void Stop()
    {
        queued.Clear();
        while (playing.Count > 0)
            StopState(playing[^1]);
    }

    public void Stop(string name)
    {
        if (this[name] is { } state)
            StopState(state);
    }

    protected internal override void OnCreated()
    {
        foreach (string path in Clips)
            if (Resources.Clip(path) is { } clip && !statesByName.ContainsKey(clip.Name))
                Add(clip);
    }

    protected internal override void OnEnabled()
    {
        if (PlaysAutomatically && !IsPlaying && DefaultClip != "")
            Play();
    }

    /// <summary>After the whole object was deactivated, the next clip does not fade in from the old pose.</summary>
    protected internal override void OnDisabled() => wasShown &= SceneObject.ActiveInHierarchy;

    /// <summary>Copies also get the clips that were added by code.</summary>
    void ICopyCallback.OnCopied(object copy)
    {
        foreach (var state in states)
            ((ClipPlayer)copy).Add(state.Clip, state.Name).CopySettings(state);
    }

    ClipState? Find(string name)
    {
        if (name == "")
            name = DefaultClip;
        if (statesByName.TryGetValue(name, out var state))
            return state;
        if (name != "")
            Log.ErrorOnce($"{this} has no clip {name}");
        return null;
    }

    void Start(ClipState state)
    {
        for (int i = queued.Count - 1; i >= 0; i--)
            if (queued[i].State == state)
                queued.RemoveAt(i);
        if (state.IsPlaying)
            return;
        state.IsPlaying = state.IsNew = true;
        state.StartCount++;
        playing.Add(state);
    }

    void StopState(ClipState state)
    {
        if (!state.IsPlaying)
            return;
        state.IsPlaying = false;
        state.Time = 0;
        state.StartCount++;
        playing.Remove(state);
    }

    /// <summary>Whether other clips play on its layer.</summary>
    bool HasOthersOnLayer(ClipState state)
    {
        foreach (var other in playing)
            if (other != state && other.Layer == state.Layer)
                return true;
        return false;
    }

    void StopOthers(ClipState kept, bool all)
    {
        for (int i = playing.Count - 1; i >= 0; i--)
            if (playing[i] != kept && (all || playing[i].Layer == kept.Layer))
                StopState(playing[i]);
    }
}
