using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Morvane.Engine;

/// <summary>
/// A piece of behaviour or appearance on a scene object. Callbacks run in the order in which they stand here; an exception
/// in one is logged and confined to it.
/// </summary>
public abstract class Component : Living
{
    static long youngest;

    bool enabled = true;

    [Runtime] public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    public string Name => SceneObject.Name;

    /// <summary>Whether the component takes part; a disabled one still answers calls.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            if (SceneObject is { ActiveInHierarchy: true })
                Activation.Refresh(this);
        }
    }

    /// <summary>Enabled, on an object that is active with all above it.</summary>
    public bool IsActive => enabled && !IsDestroyed && SceneObject.ActiveInHierarchy;

    internal long Age { get; } = Interlocked.Increment(ref youngest);
    internal CallbackTable Callbacks { get; }
    internal bool IsCreated, IsEnabledTold, HadFirstFrame;
    internal int Phases;
    internal List<Routine>? Routines;

    protected Component() => Callbacks = CallbackTable.Of(GetType());

    /// <summary>For the engine's own lists, whatever a type makes of the callbacks: the component is on its object now.</summary>
    internal virtual void Attached() { }

    /// <summary>For the engine's own lists, whatever a type makes of the callbacks: the component has become active, or not.</summary>
    internal virtual void Register(bool isActive) { }

    /// <summary>Once, inside the call that adds the component, or when its object first becomes active.</summary>
    protected internal virtual void OnCreated() { }

    /// <summary>Each time the component becomes active, inside the call that activates it.</summary>
    protected internal virtual void OnEnabled() { }

    /// <summary>Once, before the component's first physics step or frame.</summary>
    protected internal virtual void OnFirstFrame() { }

    /// <summary>At a fixed step of game time, none to five times a frame.</summary>
    protected internal virtual void OnPhysicsStep() { }

    protected internal virtual void OnFrame() { }

    /// <summary>After routines: here clips and tweens move what the frame has decided.</summary>
    protected internal virtual void OnAnimation() { }

    protected internal virtual void OnLateFrame() { }

    protected internal virtual void OnFrameEnd() { }

    /// <summary>
    /// After a physics step in which a collider came into a trigger: this object's own, that of its body, or the other way
    /// round.
    /// </summary>
    protected internal virtual void OnTriggerEntered(Collider other) { }

    /// <summary>After each further step inside.</summary>
    protected internal virtual void OnTriggerStayed(Collider other) { }

    /// <summary>
    /// After a collider has left a trigger: it moved out or was switched off; what was destroyed leaves in silence.
    /// </summary>
    protected internal virtual void OnTriggerLeft(Collider other) { }

    /// <summary>Two solid colliders began to touch, one of which moves.</summary>
    protected internal virtual void OnCollisionBegan(Collision collision) { }

    protected internal virtual void OnCollisionEnded(Collision collision) { }

    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnRemoved() { }

    /// <summary>The application goes to the background (true) or comes back (false).</summary>
    protected internal virtual void OnApplicationPause(bool paused) { }

    protected internal virtual void OnApplicationFocus(bool focused) { }

    protected internal virtual void OnApplicationQuit() { }

    public T? GetComponent<T>() where T : class => SceneObject.GetComponent<T>();

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class =>
        (component = SceneObject.GetComponent<T>()) != null;

    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class =>
        SceneObject.GetComponentInChildren<T>(includeInactive);

    public T? GetComponentInParent<T>() where T : class => SceneObject.GetComponentInParent<T>();

    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class =>
        SceneObject.GetComponentsInChildren<T>(includeInactive);

    public T AddComponent<T>() where T : Component, new() => SceneObject.AddComponent<T>();

    /// <summary>
    /// Runs the steps up to their first wait at once, then goes on frame by frame until they end, are stopped, or the object
    /// becomes inactive. The name by which it can be stopped is that of the method that makes the steps.
    /// </summary>
    public Routine? StartRoutine(IEnumerator<Wait> steps, [CallerArgumentExpression(nameof(steps))] string name = "") =>
        World.Current.Routines.Start(this, steps, name);

    /// <summary>Stops all routines of this component that were started from the method of this name.</summary>
    public void StopRoutine(string method)
    {
        if (Routines == null)
            return;
        for (int i = Routines.Count - 1; i >= 0; i--)
            if (Routines[i].Name == method)
                Routines[i].Stop();
    }

    public void StopAllRoutines()
    {
        for (int i = (Routines?.Count ?? 0) - 1; i >= 0; i--)
            Routines![i].Stop();
    }

    /// <summary>Removes the component at the end of the frame.</summary>
    public void Destroy() => World.Current.DestroyLater(this);

    public void DestroyNow() => Activation.Remove(this);

    public override string ToString() => IsDestroyed ? $"{GetType().Name} (destroyed)" : $"{SceneObject} {GetType().Name}";
}
