using Morvane.Engine;
using Xunit;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Morvane.Game.Tests;

/// <summary>Starts a new, empty run for each test, with clocks that advance only with the frames.</summary>
public abstract class IsolatedTest
{
    /// <summary>Length of a frame in seconds.</summary>
    protected const float FrameSeconds = 0.02f;

    protected IsolatedTest() => ResetState();

    /// <summary>Resets all state and the random numbers.</summary>
    protected static void ResetState()
    {
        PerRun.StartNew();
        Clock.StartAt(new DateTime(2026, 1, 1));
        RandomSource.SetSeed(1);
    }

    protected static void RunFor(float seconds, Action? afterFrame = null, float frameSeconds = FrameSeconds)
    {
        for (float elapsed = 0; elapsed < seconds - frameSeconds / 2; elapsed += frameSeconds)
        {
            GameLoop.Frame(frameSeconds);
            afterFrame?.Invoke();
        }
    }

    /// <summary>Runs frames until a condition is true. Returns the seconds that this took.</summary>
    protected static float RunUntil(Func<bool> condition, float maxSeconds = 20, float frameSeconds = FrameSeconds)
    {
        float startTime = Clock.Time;
        while (!condition())
        {
            Assert.True(Clock.Time < startTime + maxSeconds, $"the condition is still false after {maxSeconds} s");
            GameLoop.Frame(frameSeconds);
        }
        return Clock.Time - startTime;
    }
}
