namespace Morvane.Engine;

/// <summary>
/// A motion that a template sets and that code starts and restarts. It plays while it is enabled, from the moment it first is,
/// and disables itself when it is done. Enabled again without a reset, it ends at once once more.
/// </summary>
public abstract class Tweener : Component
{
    float waited;

    /// <summary>Seconds.</summary>
    public float Duration = 1, Delay;

    public PlayStyle Style;
    public Ease Ease;

    /// <summary>In place of <see cref="Ease"/>: the share of the way by the share of the time.</summary>
    public Curve? Curve;

    /// <summary>A number by which code finds tweens that belong together.</summary>
    public int Group;

    /// <summary>Goes on while game time stands still.</summary>
    public bool IgnoreTimeScale;

    /// <summary>Told, each time, when it has come to its end. Code may add and remove some.</summary>
    public List<Notice> Finish = [];

    /// <summary>Called, each time, when it has come to its end.</summary>
    public event Action? Finished;

    /// <summary>The share of the time that has passed, 0 to 1.</summary>
    [Runtime]
    public float Progress
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            Show(Curve?.At(field) ?? Curves.At(Ease, field));
        }
    }

    /// <summary>Whether it plays, or last played, towards its end.</summary>
    public bool IsForward { get; private set; } = true;

    public void PlayForward() => Play(true);

    public void PlayBackward() => Play(false);

    void Play(bool forward)
    {
        IsForward = forward;
        Enabled = true;
    }

    /// <summary>Turns round; at one of its ends it sets out for the other.</summary>
    public void Toggle() => Play(Progress >= 1 ? false : Progress <= 0 || !IsForward);

    /// <summary>Goes back to where it starts, with its delay ahead of it. Whether it then plays depends on its being enabled.</summary>
    public void ResetToBeginning()
    {
        waited = 0;
        Progress = IsForward ? 0 : 1;
    }

    /// <summary>Plays from its start to its end, wherever it was.</summary>
    public void Replay()
    {
        IsForward = true;
        ResetToBeginning();
        Enabled = true;
    }

    /// <summary>Forgets all that was to be told or called at the end.</summary>
    public void ClearFinish()
    {
        Finish.Clear();
        Finished = null;
    }

    /// <summary>Shows the state at a share of the way, which some motions overshoot.</summary>
    protected abstract void Show(float share);

    /// <summary>Seconds from end to end.</summary>
    protected virtual float Length => Duration;

    protected internal override void OnFirstFrame() => Progress = Progress;

    protected internal override void OnAnimation()
    {
        float passed = IgnoreTimeScale ? Clock.RealDelta : Clock.Delta;
        if (waited < Delay)
        {
            waited += passed;
            if (waited < Delay)
                return;
            passed = waited - Delay;
        }
        float step = Length > 0 ? passed / Length : 1;
        float next = Progress + (IsForward ? step : -step);
        bool isOver = IsForward ? next >= 1 : next <= 0;
        if (isOver && Style == PlayStyle.Loop)
        {
            Progress = next - MathF.Floor(next);
        }
        else if (isOver && Style == PlayStyle.PingPong)
        {
            Progress = IsForward ? 2 - next : -next;
            IsForward = !IsForward;
        }
        else
        {
            Progress = next;
            if (isOver)
                End();
        }
    }

    /// <summary>Disables first: whoever is told may start it again.</summary>
    void End()
    {
        Enabled = false;
        Finished?.Invoke();
        for (int i = 0; i < Finish.Count; i++)
            Finish[i].Send(this);
    }
}
