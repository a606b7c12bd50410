namespace Morvane.Engine;

/// <summary>
/// The only static state that may change: it is made anew at each start of a host, so that one run never sees what another
/// left behind.
/// </summary>
public abstract class PerRun
{
    private protected static int Run { get; private set; } = 1;

    internal static void StartNew() => Run++;
}

public sealed class PerRun<T>(Func<T> make) : PerRun
{
    int madeIn;
    T value = default!;

    public T Value
    {
        get
        {
            if (Volatile.Read(ref madeIn) != Run)
                Make();
            return value;
        }
        set => (this.value, madeIn) = (value, Run);
    }

    // Resources are read on other threads too: nobody may see the number before the value.
    void Make()
    {
        lock (make)
            if (madeIn != Run)
            {
                value = make();
                Volatile.Write(ref madeIn, Run);
            }
    }
}
