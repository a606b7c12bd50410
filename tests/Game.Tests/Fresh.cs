using Morvane.Engine;
using Xunit;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Morvane.Game.Tests;

/// <summary>A new, empty run for each test, with clocks that move by the frame only.</summary>
public abstract class Fresh
{
    protected Fresh()
    {
        PerRun.StartNew();
        Clock.StartAt(new DateTime(2026, 1, 1));
        RandomSource.SetSeed(1);
    }
}
