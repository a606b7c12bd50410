namespace Morvane.Engine;

/// <summary>A coroutine: steps that run over many frames, owned by the component that started them.</summary>
public sealed class Routine
{
    /// <summary>Tolerance in seconds: summed frame lengths fall slightly short of round times.</summary>
    const double Hair = 1e-4;

    readonly IEnumerator<Wait> steps;
    readonly Component owner;
    Wait wait;
    double due;
    int waitsSince;

    internal string Name { get; }

    public bool IsRunning { get; private set; } = true;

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
    /// Runs the next step if the current wait is over. The moment is the point in the
    /// frame, which decides which waits are checked.
    /// </summary>
    internal void Resume(Wait.Kind moment)
    {
        bool isFrame = moment == Wait.Kind.Frame;
        if (isFrame ? wait.For == Wait.Kind.FrameEnd || waitsSince == Clock.Frame : wait.For != moment)
            return;
        bool hasCome = wait.For switch
        {
            Wait.Kind.GameTime => Clock.Time >= due - Hair,
            Wait.Kind.RealTime => Clock.RealTime >= due - Hair,
            Wait.Kind.Condition => Holds((Func<bool>)wait.What!),
            Wait.Kind.Routine => wait.What is not Routine { IsRunning: true },
            Wait.Kind.Work => ((IAsyncWork)wait.What!).IsDone,
            _ => true,
        };
        if (hasCome)
            Step();
    }

    bool Holds(Func<bool> condition)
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
            waitsSince = Clock.Frame;
            if (wait.For == Wait.Kind.GameTime)
                due = Clock.Time + wait.Length;
            else if (wait.For == Wait.Kind.RealTime)
                due = Clock.RealTime + wait.Length;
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

    public void Resume(Wait.Kind moment)
    {
        int count = running.Count;
        for (int i = 0; i < count; i++)
            if (running[i].IsRunning)
                running[i].Resume(moment);
        if (moment == Wait.Kind.FrameEnd)
            running.RemoveAll(static routine => !routine.IsRunning);
    }
}
