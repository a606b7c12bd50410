using Morvane.Engine;
using Xunit;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Morvane.Game.Tests;

/// <summary>A new, empty run for each test, with clocks that move by the frame only.</summary>
public abstract class Fresh
{
    protected Fresh() => StartAnew();

    /// <summary>Nothing is left of what was, and the dice fall as they did.</summary>
    protected static void StartAnew()
    {
        PerRun.StartNew();
        Clock.StartAt(new DateTime(2026, 1, 1));
        RandomSource.SetSeed(1);
    }

    /// <summary>Runs until something is so; answers the seconds that passed.</summary>
    protected static float Until(Func<bool> holds, float atMost = 20, float step = 0.02f)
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
