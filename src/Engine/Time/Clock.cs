namespace Morvane.Engine;

/// <summary>
/// All clocks of the game. Game time is scaled by <see cref="Scale"/>, where 0 stops it; the other clocks are not. With a
/// fixed frame length every clock, including the calendar, starts at a fixed time and advances with the frames.
/// </summary>
public static class Clock
{
    const float MaxFrameSeconds = 0.1f;

    sealed class State
    {
        public double Time, FixedTime, RealTime, UnsimulatedTime;
        public float Delta, RealDelta, Scale = 1, FixedStep = 0.02f;
        public int Frame;

        /// <summary>Date at which a run with a fixed frame length started; null in real time.</summary>
        public DateTime? Start;

        /// <summary>Difference between the game's calendar and the real one.</summary>
        public TimeSpan Shift;

        public bool IsInPhysicsStep;
        public readonly System.Diagnostics.Stopwatch Stopwatch = System.Diagnostics.Stopwatch.StartNew();
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>Seconds of game time since the start, as of this frame, or of this step while physics runs.</summary>
    public static float Time => (float)(state.Value.IsInPhysicsStep ? state.Value.FixedTime : state.Value.Time);

    /// <summary>Seconds of game time since the last frame, or the length of a step while physics runs.</summary>
    public static float Delta => state.Value.IsInPhysicsStep ? state.Value.FixedStep : state.Value.Delta;

    /// <summary>Seconds since the last frame, whatever the scale.</summary>
    public static float RealDelta => state.Value.RealDelta;

    /// <summary>Seconds since the start as of this frame, whatever the scale.</summary>
    public static float RealTime => (float)state.Value.RealTime;

    /// <summary>Seconds since the start at this very moment.</summary>
    public static double Now =>
        state.Value.Start != null ? state.Value.RealTime : state.Value.Stopwatch.Elapsed.TotalSeconds;

    public static int Frame => state.Value.Frame;

    /// <summary>Fraction of the next physics step that has already passed, 0 to 1. Used for interpolation.</summary>
    internal static float StepFraction => Math.Clamp((float)(state.Value.UnsimulatedTime / state.Value.FixedStep), 0, 1);

    internal static bool IsInStep => state.Value.IsInPhysicsStep;

    /// <summary>Speed of game time: 1 is normal, 0 stops it.</summary>
    public static float Scale
    {
        get => state.Value.Scale;
        set => state.Value.Scale = Math.Clamp(value, 0, 100);
    }

    /// <summary>Length of a physics step in seconds of game time.</summary>
    public static float FixedStep
    {
        get => state.Value.FixedStep;
        set => state.Value.FixedStep = Math.Clamp(value, 0.001f, 1);
    }

    /// <summary>The current date and time in the machine's time zone.</summary>
    public static DateTime LocalNow => UtcNow.ToLocalTime();

    public static DateTime UtcNow =>
        state.Value.Start is { } start ? start.AddSeconds(state.Value.RealTime) : DateTime.UtcNow + state.Value.Shift;

    /// <summary>Whether every frame has the same, given length. Such runs are deterministic.</summary>
    public static bool IsFixed => state.Value.Start != null;

    /// <summary>Makes every clock advance with the frames only. The calendar starts at this local time.</summary>
    internal static void StartAt(DateTime date) => state.Value.Start = date.ToUniversalTime();

    /// <summary>Sets the calendar to this local time. It continues at normal speed.</summary>
    internal static void ShiftCalendar(DateTime date) => state.Value.Shift = date.ToUniversalTime() - DateTime.UtcNow;

    /// <summary>Starts a frame and returns how many physics steps to run in it.</summary>
    internal static int Advance(float seconds, int maxSteps)
    {
        var current = state.Value;
        current.Frame++;
        current.RealDelta = seconds;
        current.RealTime = current.Start != null ? current.RealTime + seconds : current.Stopwatch.Elapsed.TotalSeconds;
        current.Delta = Math.Min(seconds, MaxFrameSeconds) * current.Scale;
        current.Time += current.Delta;
        current.UnsimulatedTime += current.Delta;
        int steps = (int)(current.UnsimulatedTime / current.FixedStep);
        current.UnsimulatedTime -= steps * (double)current.FixedStep;
        return Math.Min(steps, maxSteps);           // the others are skipped, so that physics cannot fall behind for ever
    }

    internal static void BeginStep()
    {
        state.Value.FixedTime += state.Value.FixedStep;
        state.Value.IsInPhysicsStep = true;
    }

    internal static void EndStep() => state.Value.IsInPhysicsStep = false;
}
