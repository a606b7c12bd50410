namespace QProject;

/// <summary>An action that runs once, unless it is stopped before.</summary>
/// <param name="end">When it runs, in seconds of real time.</param>
public sealed class GTimer(float end, Action callback)
{
    internal float End => end;

    internal Action Callback => callback;

    public void Stop() => GHandler.instance.Stop(this);
}
