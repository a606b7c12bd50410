namespace Morvane.Engine;

/// <summary>
/// A tween that is set up in a template and can be restarted by code. It plays while it is enabled, and disables itself when
/// it has finished. If it is enabled again without a reset, it finishes again at once.
/// </summary>
public abstract class Tweener : Component
{
    float delayElapsed;

    /// <summary>Seconds.</summary>
    public float Duration = 1, Delay;

    public PlayStyle Style;
    public Ease Ease;

    /// <summary>Replaces <see cref="Ease"/>: maps the fraction of the time to the fraction of the distance.</summary>
    public Curve? Curve;

    /// <summary>Number by which code finds tweens that belong together.</summary>
    public int Group;

    /// <summary>Whether to use real time, so that the tween continues while game time is stopped.</summary>
    public bool IgnoreTimeScale;

    /// <summary>Sent each time the tween has finished. Code may add and remove messages.</summary>
    public List<MessageCall> Finish = [];

    /// <summary>Called each time the tween has finished.</summary>
    public event Action? Finished;

    /// <summary>Position between the start (0) and the end (1), as a fraction of the time.</summary>
    [Runtime]
    public float Progress
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            Apply(Curve?.Evaluate(field) ?? Easing.Evaluate(Ease, field));
        }
    }

    /// <summary>Whether the tween plays forward, or did last.</summary>
    public bool IsForward { get; private set; } = true;

    /// <summary>Enables the tween, which plays forward from its current position.</summary>
    public void PlayForward() => Play(forward: true);

    /// <summary>Enables the tween, which plays backward from its current position.</summary>
    public void PlayBackward() => Play(forward: false);

    void Play(bool forward)
    {
        IsForward = forward;
        Enabled = true;
    }

    /// <summary>Reverses the direction. From either end it plays to the other.</summary>
    public void Toggle() => Play(forward: Progress <= 0 || (Progress < 1 && !IsForward));

    /// <summary>
    /// Returns to the start of the current direction and resets the delay. It then plays only if it is enabled.
    /// </summary>
    public void ResetToBeginning()
    {
        delayElapsed = 0;
        Progress = IsForward ? 0 : 1;
    }

    /// <summary>Plays forward from the start, wherever it was.</summary>
    public void Replay()
    {
        IsForward = true;
        ResetToBeginning();
        Enabled = true;
    }

    /// <summary>Removes all messages and callbacks for the end.</summary>
    public void ClearFinishCallbacks()
    {
        Finish.Clear();
        Finished = null;
    }

    /// <summary>Applies the state at a fraction of the distance, which some easing functions overshoot.</summary>
    protected abstract void Apply(float fraction);

    /// <summary>Seconds from start to end, without the delay.</summary>
    protected virtual float Length => Duration;

    protected internal override void OnFirstFrame() => Progress = Progress;     // the setter applies the initial state

    protected internal override void OnAnimation()
    {
        float elapsed = IgnoreTimeScale ? Clock.RealDelta : Clock.Delta;
        if (delayElapsed < Delay)
        {
            delayElapsed += elapsed;
            if (delayElapsed < Delay)
                return;
            elapsed = delayElapsed - Delay;
        }
        float step = Length > 0 ? elapsed / Length : 1;
        float next = Progress + (IsForward ? step : -step);
        bool hasEnded = IsForward ? next >= 1 : next <= 0;
        if (hasEnded && Style == PlayStyle.Loop)
        {
            Progress = next - MathF.Floor(next);
        }
        else if (hasEnded && Style == PlayStyle.PingPong)
        {
            Progress = IsForward ? 2 - next : -next;
            IsForward = !IsForward;
        }
        else
        {
            Progress = next;
            if (hasEnded)
                Complete();
        }
    }

    /// <summary>Disables the tween before it notifies others, because they may restart it.</summary>
    void Complete()
    {
        Enabled = false;
        Finished?.Invoke();
        for (int i = 0; i < Finish.Count; i++)
            Finish[i].Send(this);
    }
}
