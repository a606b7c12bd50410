using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Morvane.Engine;

/// <summary>
/// A piece of behaviour or appearance on a scene object. The callbacks run in the order in which they are
/// declared here, except that triggers and collisions are reported at the end of a physics step. An
/// exception in one is logged and confined to it.
/// </summary>
public abstract class Component : Destroyable
{
    static long lastCreationNumber;

    bool enabled = true;

    [Runtime] public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    public string Name => SceneObject.Name;

    /// <summary>Whether the component receives callbacks. Its methods can be called either way.</summary>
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

    /// <summary>Whether the component is enabled, and its object and all parents are active.</summary>
    public bool IsActive => enabled && !IsDestroyed && SceneObject.ActiveInHierarchy;

    internal long CreationNumber { get; } = Interlocked.Increment(ref lastCreationNumber);
    internal CallbackTable Callbacks { get; }
    internal bool IsCreated, IsRegistered, HasHadFirstFrame;

    /// <summary>One bit for each <see cref="Phase"/> whose list contains the component.</summary>
    internal int ListedPhases;

    internal List<Routine>? Routines;

    protected Component() => Callbacks = CallbackTable.Of(GetType());

    /// <summary>
    /// Called when the component has been added to its object. For the engine's own
    /// lists, independent of what a type overrides.
    /// </summary>
    internal virtual void OnAttached() { }

    /// <summary>
    /// Called when the component has become active or inactive. For the engine's own
    /// lists, independent of what a type overrides.
    /// </summary>
    internal virtual void SetRegistered(bool isActive) { }

    /// <summary>Called once, inside the call that adds the component, or when its object first becomes active.</summary>
    protected internal virtual void OnCreated() { }

    /// <summary>Called each time the component becomes active, inside the call that activates it.</summary>
    protected internal virtual void OnEnabled() { }

    /// <summary>Called once, before the component's first physics step or frame.</summary>
    protected internal virtual void OnFirstFrame() { }

    /// <summary>Called at each fixed step of game time: zero to five times per frame.</summary>
    protected internal virtual void OnPhysicsStep() { }

    protected internal virtual void OnFrame() { }

    /// <summary>Called after routines and tweens. Clips pose their objects here, after the frame's decisions.</summary>
    protected internal virtual void OnAnimation() { }

    protected internal virtual void OnLateFrame() { }

    protected internal virtual void OnFrameEnd() { }

    /// <summary>
    /// Called after a physics step in which a collider entered a trigger. Both sides are called: each collider's
    /// object, and the object of its rigid body.
    /// </summary>
    protected internal virtual void OnTriggerEntered(Collider other) { }

    /// <summary>Called after each further physics step that the collider spends in the trigger.</summary>
    protected internal virtual void OnTriggerStayed(Collider other) { }

    /// <summary>
    /// Called after a collider has left a trigger because it moved out or was disabled, but not when it was destroyed.
    /// </summary>
    protected internal virtual void OnTriggerLeft(Collider other) { }

    /// <summary>Called when two solid colliders have started to touch, at least one of which has a body or moves.</summary>
    protected internal virtual void OnCollisionBegan(Collision collision) { }

    protected internal virtual void OnCollisionEnded(Collision collision) { }

    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnRemoved() { }

    /// <summary>Called when the application goes to the background (true) or returns (false).</summary>
    protected internal virtual void OnApplicationPause(bool paused) { }

    protected internal virtual void OnApplicationFocus(bool focused) { }

    protected internal virtual void OnApplicationQuit() { }

    /// <inheritdoc cref="SceneObject.GetComponent{T}()"/>
    public T? GetComponent<T>() where T : class => SceneObject.GetComponent<T>();

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class =>
        (component = SceneObject.GetComponent<T>()) != null;

    /// <inheritdoc cref="SceneObject.GetComponentInChildren{T}(bool)"/>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class =>
        SceneObject.GetComponentInChildren<T>(includeInactive);

    /// <inheritdoc cref="SceneObject.GetComponentInParent{T}()"/>
    public T? GetComponentInParent<T>() where T : class => SceneObject.GetComponentInParent<T>();

    /// <inheritdoc cref="SceneObject.GetComponentsInChildren{T}(bool)"/>
    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class =>
        SceneObject.GetComponentsInChildren<T>(includeInactive);

    /// <inheritdoc cref="SceneObject.AddComponent(Type)"/>
    public T AddComponent<T>() where T : Component, new() => SceneObject.AddComponent<T>();

    /// <summary>
    /// Starts a coroutine. Its steps run up to their first wait at once, then continue frame by frame until they end, are
    /// stopped, or the object becomes inactive. It can be stopped by the name of the method that creates the steps.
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

    /// <summary>Removes the component at the end of the frame. Its object stays.</summary>
    public void Destroy() => World.Current.DestroyLater(this);

    /// <summary>Removes the component immediately. Its object stays.</summary>
    public void DestroyNow() => Activation.Remove(this);

    public override string ToString() => IsDestroyed ? $"{GetType().Name} (destroyed)" : $"{SceneObject} {GetType().Name}";
}
