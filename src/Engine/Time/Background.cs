namespace Morvane.Engine;

/// <summary>
/// Work on another thread while the frames go on. Where frames have a fixed length it is done at the next frame, however long
/// that takes: such a run must go the same way each time.
/// </summary>
public sealed class Background : IWork
{
    readonly Task task;
    readonly int begun = Clock.Frame;

    public Background(Action work) => task = Task.Run(() =>
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            Log.Error($"{error.GetType().Name}: {error.Message}\n{error.StackTrace}");
        }
    });

    public bool IsDone
    {
        get
        {
            if (Clock.IsFixed && Clock.Frame > begun)
                task.Wait();
            return task.IsCompleted && (!Clock.IsFixed || Clock.Frame > begun);
        }
    }
}
