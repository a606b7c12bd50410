using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A tween started by code: <c>Tween.Value(0, 420, 0.6f, value => ...).Then(Pay)</c>. It is killed when its target is
/// destroyed, slows down towards the end by default, and runs after routines and before late frames.
/// </summary>
public sealed class Tween
{
    static readonly PerRun<List<Tween>> all = new(() => []);

    readonly Action<float> apply;
    readonly float seconds;
    float elapsed, delay;
    Ease ease = Ease.QuadOut;
    bool ignoresTimeScale, isStarted;
    Destroyable? owner;
    Transform? animatedTransform;
    Action? onStart, onStep, onEnd;

    Tween(float seconds, Action<float> apply)
    {
        (this.seconds, this.apply) = (seconds, apply);
        all.Value.Add(this);
    }

    /// <summary>False once the tween has finished or was killed.</summary>
    public bool IsPlaying { get; private set; } = true;

    /// <summary>Speed factor of this tween, on top of the game's time scale.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>
    /// Calls <paramref name="step"/> in each frame with a number between two values, until the second one is reached.
    /// </summary>
    public static Tween Value(float from, float to, float seconds, Action<float> step) =>
        new(seconds, fraction => step(from + (to - from) * fraction));

    public static Tween Move(Transform target, Vector3 to, float seconds) =>
        Create(target, to, seconds, static target => target.Position, static (target, value) => target.Position = value, Vector3.Lerp);

    public static Tween MoveLocal(Transform target, Vector3 to, float seconds) =>
        Create(target, to, seconds, static target => target.LocalPosition, static (target, value) => target.LocalPosition = value, Vector3.Lerp);

    public static Tween Scale(Transform target, Vector3 to, float seconds) =>
        Create(target, to, seconds, static target => target.LocalScale, static (target, value) => target.LocalScale = value, Vector3.Lerp);

    public static Tween Rotate(Transform target, Quaternion to, float seconds) =>
        Create(target, to, seconds, static target => target.Rotation, static (target, value) => target.Rotation = value, Quaternion.Slerp);

    public static Tween RotateLocal(Transform target, Quaternion to, float seconds) =>
        Create(target, to, seconds, static target => target.LocalRotation, static (target, value) => target.LocalRotation = value, Quaternion.Slerp);

    /// <summary>Rotates the target to look in a direction.</summary>
    public static Tween Face(Transform target, Vector3 forward, float seconds) => Rotate(target, Angles.LookRotation(forward), seconds);

    public static Tween Tint(Widget target, Color to, float seconds)
    {
        var from = Color.White;
        return new Tween(seconds, fraction => target.Color = Color.Lerp(from, to, fraction)) { owner = target, onStart = () => from = target.Color };
    }

    static Tween Create<T>(Transform target, T to, float seconds, Func<Transform, T> get, Action<Transform, T> set, Func<T, T, float, T> lerp)
    {
        T from = to;
        return new Tween(seconds, fraction => set(target, lerp(from, to, fraction)))
        {
            owner = target, animatedTransform = target, onStart = () => from = get(target),
        };
    }

    /// <summary>Whether any tween is moving, rotating or scaling the target.</summary>
    public static bool IsTweening(Transform target)
    {
        foreach (var tween in all.Value)
            if (tween.IsPlaying && ReferenceEquals(tween.animatedTransform, target))
                return true;
        return false;
    }

    public Tween With(Ease ease)
    {
        this.ease = ease;
        return this;
    }

    /// <summary>Delays the start by some seconds. The start value is read when the delay is over.</summary>
    public Tween After(float delay)
    {
        this.delay = delay;
        return this;
    }

    /// <summary>Uses real time, so that the tween continues while game time is stopped.</summary>
    public Tween IgnoreTimeScale()
    {
        ignoresTimeScale = true;
        return this;
    }

    /// <summary>Kills the tween when the owner is destroyed.</summary>
    public Tween EndWith(Destroyable owner)
    {
        this.owner = owner;
        return this;
    }

    /// <summary>Adds an action that runs after each step.</summary>
    public Tween OnStep(Action step)
    {
        onStep += step;
        return this;
    }

    /// <summary>Adds an action that runs when the tween has finished, also by <see cref="Complete"/>.</summary>
    public Tween Then(Action end)
    {
        onEnd += end;
        return this;
    }

    /// <summary>Jumps to the end, and calls the callbacks for the last step and the end.</summary>
    public void Complete()
    {
        if (!IsPlaying)
            return;
        Apply(1);
        IsPlaying = false;
        onEnd?.Invoke();
    }

    /// <summary>Stops the tween where it is, without further callbacks.</summary>
    public void Kill() => IsPlaying = false;

    /// <summary>Advances all tweens by this frame. Tweens that are started meanwhile wait for the next frame.</summary>
    internal static void AdvanceAll()
    {
        var tweens = all.Value;
        int count = tweens.Count;
        for (int i = 0; i < count; i++)
        {
            try
            {
                tweens[i].Advance();
            }
            catch (Exception error)
            {
                tweens[i].Kill();
                Log.Error($"A tween of {(object?)tweens[i].owner ?? "no object"} was stopped by an error: "
                    + $"{error.GetType().Name}: {error.Message}\n{error.StackTrace}");
            }
        }
        tweens.RemoveAll(static tween => !tween.IsPlaying);
    }

    void Advance()
    {
        if (owner is { IsDestroyed: true })
            Kill();
        if (!IsPlaying)
            return;
        elapsed += (ignoresTimeScale ? Clock.RealDelta : Clock.Delta) * TimeScale;
        float time = elapsed - delay;
        if (time < 0)
            return;
        if (time >= seconds)
            Complete();
        else
            Apply(time / seconds);
    }

    void Apply(float progress)
    {
        if (!isStarted)
            onStart?.Invoke();
        isStarted = true;
        apply(Easing.Evaluate(ease, progress));
        onStep?.Invoke();
    }
}
