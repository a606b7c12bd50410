using Morvane.Engine;
using Xunit;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Morvane.Game.Tests;

/// <summary>Starts a new, empty run for each test, with clocks that advance only with the frames.</summary>
public abstract class Fresh
{
    /// <summary>Length of a frame in seconds.</summary>
    protected const float Step = 0.02f;

    protected Fresh() => StartAnew();

    /// <summary>Resets all state and the random numbers.</summary>
    protected static void StartAnew()
    {
        PerRun.StartNew();
        Clock.StartAt(new DateTime(2026, 1, 1));
        RandomSource.SetSeed(1);
    }

    protected static void Pass(float seconds, Action? afterFrame = null, float step = Step)
    {
        for (float passed = 0; passed < seconds - step / 2; passed += step)
        {
            GameLoop.Frame(step);
            afterFrame?.Invoke();
        }
    }

    /// <summary>Runs frames until a condition is true. Returns the seconds that this took.</summary>
    protected static float Until(Func<bool> holds, float atMost = 20, float step = Step)
    {
        float begin = Clock.Time;
        while (!holds())
        {
            Assert.True(Clock.Time < begin + atMost, "it has not come to that");
            GameLoop.Frame(step);
        }
        return Clock.Time - begin;
    }
}
