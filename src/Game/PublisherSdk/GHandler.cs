using Morvane.Engine;

namespace QProject;

/// <summary>
/// The timers of the ad module. Only one callback runs per frame, so that simultaneous callbacks do not cause a long frame.
/// </summary>
public sealed class GHandler : SingletonMono<GHandler>
{
    /// <summary>Sorted by time, the next one first.</summary>
    readonly List<GTimer> timers = [];
    readonly Queue<Action> dueCallbacks = [];

    protected override void OnCreated() => SceneObject.KeepAcrossScenes = true;

    /// <summary>Calls back once after this number of milliseconds of real time.</summary>
    public static GTimer WaitForMillSeconds(long timeDelay, Action callback)
    {
        var timer = new GTimer(Clock.RealTime + timeDelay / 1000f, callback);
        var timers = instance.timers;
        int index = timers.FindIndex(other => other.End > timer.End);
        timers.Insert(index < 0 ? timers.Count : index, timer);
        return timer;
    }

    protected override void OnFrame()
    {
        while (timers is [var next, ..] && next.End <= Clock.RealTime)
        {
            timers.RemoveAt(0);
            dueCallbacks.Enqueue(next.Callback);
        }
        if (dueCallbacks.TryDequeue(out var action))
            action();
    }

    internal void Stop(GTimer timer) => timers.Remove(timer);
}
