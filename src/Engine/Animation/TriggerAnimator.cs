using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A state machine that animates parts of a screen, such as a chest that stands, shakes and bursts open. It starts in the
/// first state. A trigger changes to the state with the same name.
/// </summary>
public sealed class TriggerAnimator : Component
{
    /// <summary>Initial values of all animated properties. Those that a state does not animate are reset to them.</summary>
    readonly List<(Motion Motion, Vector3 Value)> initialValues = [];

    AnimatorState? state;
    string trigger = "";
    float time;

    public AnimatorState[] States
    {
        get;
        set
        {
            field = value;
            if (IsCreated)
                Prepare();
        }
    } = [];

    /// <summary>Name of the current state.</summary>
    public string State => state?.Name ?? "";

    /// <summary>Changes to a state in the next frame, or once the animator is active. Only the last trigger counts.</summary>
    public void Trigger(string name) => trigger = name;

    protected internal override void OnCreated() => Prepare();

    protected internal override void OnEnabled() => EnterFirstState();

    void Prepare()
    {
        initialValues.Clear();
        foreach (var motion in States.SelectMany(state => state.Motions))
        {
            motion.Of ??= Transform;
            if (!initialValues.Exists(existing => existing.Motion.Of == motion.Of && existing.Motion.Kind == motion.Kind))
                initialValues.Add((motion, motion.Value));
        }
        if (IsActive)
            EnterFirstState();
    }

    void EnterFirstState()
    {
        if (States.Length > 0)
            Enter(States[0]);
    }

    protected internal override void OnAnimation()
    {
        if (trigger != "")
        {
            string name = trigger;
            trigger = "";
            if (Array.Find(States, state => state.Name == name) is { } next)
                Enter(next);
            else
                Log.ErrorOnce($"{this} has no state {name}");
        }
        if (state != null)
            Advance(state);
    }

    void Enter(AnimatorState next)
    {
        (state, time) = (next, 0);
        foreach (var (motion, initialValue) in initialValues)
            motion.Value = initialValue;
        next.Apply(0);
    }

    void Advance(AnimatorState current)
    {
        float from = time;
        time += Clock.Delta;
        if (from > current.Seconds)
            return;
        current.Apply(time);
        foreach (var clipEvent in current.Events)
            if (clipEvent.Time >= from && clipEvent.Time < time && state == current && IsActive)
                clipEvent.Send(SceneObject);
        if (time > current.Seconds && current.Next != "" && trigger == "" && state == current)
            trigger = current.Next;
    }
}
