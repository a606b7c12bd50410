namespace Morvane.Engine;

/// <summary>A coroutine: steps that run over many frames, owned by the component that started them.</summary>
public sealed class Routine
{
    /// <summary>Tolerance in seconds: summed frame lengths fall slightly short of round times.</summary>
    const double Tolerance = 1e-4;

    readonly IEnumerator<Wait> steps;
    readonly Component owner;
    Wait wait;
    double endTime;
    int waitStartFrame;

    internal string Name { get; }

    public bool IsRunning { get; private set; } = true;

    /// <param name="name">The expression that created the steps, such as <c>door.Open(2)</c>. Only the method's name is kept.</param>
    internal Routine(Component owner, IEnumerator<Wait> steps, string name)
    {
        this.owner = owner;
        this.steps = steps;
        int bracket = name.IndexOf('(');
        string method = bracket < 0 ? name : name[..bracket];
        Name = method[(method.LastIndexOf('.') + 1)..];
    }

    public void Stop()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        owner.Routines?.Remove(this);
    }

    /// <summary>
    /// Runs the next step if the current wait is over. Waits for the end of the frame are only checked there. All others are
    /// checked once per frame, starting with the frame after the one in which they began.
    /// </summary>
    /// <param name="moment">The current point in the frame: <c>Frame</c> or <c>FrameEnd</c>.</param>
    internal void Resume(Wait.WaitKind moment)
    {
        bool isFrame = moment == Wait.WaitKind.Frame;
        if (isFrame ? wait.Kind == Wait.WaitKind.FrameEnd || waitStartFrame == Clock.Frame : wait.Kind != moment)
            return;
        bool isOver = wait.Kind switch
        {
            Wait.WaitKind.GameTime => Clock.Time >= endTime - Tolerance,
            Wait.WaitKind.RealTime => Clock.RealTime >= endTime - Tolerance,
            Wait.WaitKind.Condition => Check((Func<bool>)wait.Target!),
            Wait.WaitKind.Routine => wait.Target is not Routine { IsRunning: true },
            Wait.WaitKind.Work => ((IAsyncWork)wait.Target!).IsDone,
            _ => true,
        };
        if (isOver)
            Step();
    }

    bool Check(Func<bool> condition)
    {
        try
        {
            return condition();
        }
        catch (Exception error)
        {
            Log.Error(owner, error);
            Stop();
            return false;
        }
    }

    internal void Step()
    {
        if (!IsRunning)
            return;
        try
        {
            if (!steps.MoveNext())
            {
                Stop();
                return;
            }
            wait = steps.Current;
            waitStartFrame = Clock.Frame;
            if (wait.Kind == Wait.WaitKind.GameTime)
                endTime = Clock.Time + wait.Duration;
            else if (wait.Kind == Wait.WaitKind.RealTime)
                endTime = Clock.RealTime + wait.Duration;
        }
        catch (Exception error)
        {
            Log.Error(owner, error);
            Stop();
        }
    }
}

/// <summary>All running routines, in the order in which they were started.</summary>
sealed class RoutineList
{
    readonly List<Routine> running = [];

    public int Count => running.Count;

    public Routine? Start(Component owner, IEnumerator<Wait> steps, string name)
    {
        if (owner.IsDestroyed || !owner.SceneObject.ActiveInHierarchy)
        {
            Log.Warning($"{owner}: {name} is not started, its object is inactive");
            return null;
        }
        var routine = new Routine(owner, steps, name);
        (owner.Routines ??= []).Add(routine);
        running.Add(routine);
        routine.Step();
        return routine;
    }

    public void Resume(Wait.WaitKind moment)
    {
        int count = running.Count;
        for (int i = 0; i < count; i++)
            if (running[i].IsRunning)
                running[i].Resume(moment);
        if (moment == Wait.WaitKind.FrameEnd)
            running.RemoveAll(static routine => !routine.IsRunning);
    }
}
