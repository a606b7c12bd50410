namespace Morvane.Engine;

/// <summary>What a routine waits for: the value of its <c>yield return</c>.</summary>
public readonly struct Wait
{
    internal enum WaitKind { Frame, FrameEnd, GameTime, RealTime, Condition, Routine, Work }

    internal WaitKind Kind { get; private init; }
    internal float Duration { get; private init; }
    internal object? Target { get; private init; }

    /// <summary>Until the next frame.</summary>
    public static Wait Frame => default;

    /// <summary>Until the end of the frame: all components have run, and the picture is drawn next.</summary>
    public static Wait FrameEnd => new() { Kind = WaitKind.FrameEnd };

    /// <summary>Seconds of game time; 0 is the next frame.</summary>
    public static Wait Seconds(float seconds) => new() { Kind = WaitKind.GameTime, Duration = seconds };

    /// <summary>Seconds of real time, which also pass while game time is stopped.</summary>
    public static Wait RealSeconds(float seconds) => new() { Kind = WaitKind.RealTime, Duration = seconds };

    /// <summary>Until a condition is true. It is checked once per frame.</summary>
    public static Wait Until(Func<bool> condition) => new() { Kind = WaitKind.Condition, Target = condition };

    /// <summary>Until another routine has ended or was stopped.</summary>
    public static Wait Of(Routine? routine) => new() { Kind = WaitKind.Routine, Target = routine };

    /// <summary>Until background work, such as a web request, is done.</summary>
    public static Wait Of(IAsyncWork work) => new() { Kind = WaitKind.Work, Target = work };
}

/// <summary>Work in progress that a routine can wait for.</summary>
public interface IAsyncWork
{
    bool IsDone { get; }
}
