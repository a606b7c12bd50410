using Xunit;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Morvane.Engine.Tests;

/// <summary>Starts a new, empty run for each test, with clocks that advance only with the frames.</summary>
public abstract class EngineTest
{
    protected const float Step = 0.02f;

    protected EngineTest()
    {
        PerRun.StartNew();
        Clock.StartAt(new DateTime(2026, 1, 1));
        RandomSource.SetSeed(1);
    }

    protected static void AdvanceFrames(int count = 1, float seconds = Step)
    {
        for (int i = 0; i < count; i++)
            GameLoop.Frame(seconds);
    }
}
