namespace Morvane.Engine;

/// <summary>What a routine waits for: the value of its <c>yield return</c>.</summary>
public readonly struct Wait
{
    internal enum Kind { Frame, FrameEnd, GameTime, RealTime, Condition, Routine, Work }

    internal Kind For { get; private init; }
    internal float Length { get; private init; }
    internal object? What { get; private init; }

    public static Wait Frame => default;

    public static Wait FrameEnd => new() { For = Kind.FrameEnd };

    /// <summary>Seconds of game time; 0 is the next frame.</summary>
    public static Wait Seconds(float seconds) => new() { For = Kind.GameTime, Length = seconds };

    public static Wait RealSeconds(float seconds) => new() { For = Kind.RealTime, Length = seconds };

    public static Wait Until(Func<bool> condition) => new() { For = Kind.Condition, What = condition };

    /// <summary>Until another routine has ended or was stopped.</summary>
    public static Wait Of(Routine? routine) => new() { For = Kind.Routine, What = routine };

    /// <summary>Until background work, such as a web request, is done.</summary>
    public static Wait Of(IAsyncWork work) => new() { For = Kind.Work, What = work };
}

/// <summary>Work in progress that a routine can wait for.</summary>
public interface IAsyncWork
{
    bool IsDone { get; }
}
