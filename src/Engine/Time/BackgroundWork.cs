namespace Morvane.Engine;

/// <summary>
/// Runs work on another thread while frames continue. With a fixed frame length the next frame waits for
/// it, so that such runs are deterministic.
/// </summary>
public sealed class BackgroundWork : IAsyncWork
{
    readonly Task task;
    readonly int startFrame = Clock.Frame;

    public BackgroundWork(Action work) => task = Task.Run(() =>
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
            if (Clock.IsFixed && Clock.Frame > startFrame)
                task.Wait();
            return task.IsCompleted && (!Clock.IsFixed || Clock.Frame > startFrame);
        }
    }
}
