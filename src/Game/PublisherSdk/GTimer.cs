namespace QProject;

/// <summary>Something that happens once, unless it is stopped before its time.</summary>
/// <param name="end">In seconds of real time.</param>
public sealed class GTimer(float end, Action callback)
{
    internal float End => end;

    internal Action Callback => callback;

    public void Stop() => GHandler.instance.Stop(this);
}
