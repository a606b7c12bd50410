namespace Morvane.Engine;

/// <summary>
/// Static state that is reset each time a host starts, so that no run sees what an earlier one
/// left behind. No other static may be mutable.
/// </summary>
public abstract class PerRun
{
    private protected static int Run { get; private set; } = 1;

    internal static void StartNew() => Run++;
}

/// <summary>A static value that is created again in each run, when it is first read.</summary>
public sealed class PerRun<T>(Func<T> create) : PerRun
{
    int createdInRun;
    T value = default!;

    public T Value
    {
        get
        {
            if (Volatile.Read(ref createdInRun) != Run)
                Create();
            return value;
        }
        set => (this.value, createdInRun) = (value, Run);
    }

    // Other threads read resources too: the value must be visible to them before the run number is.
    void Create()
    {
        lock (create)
            if (createdInRun != Run)
            {
                value = create();
                Volatile.Write(ref createdInRun, Run);
            }
    }
}
