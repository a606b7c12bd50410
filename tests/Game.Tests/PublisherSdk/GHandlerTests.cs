using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.PublisherSdk;

public class GHandlerTests : IsolatedTest
{
    [Fact]
    public void Callbacks_due_together_run_one_per_frame_in_order_of_time()
    {
        List<(string Name, int Frame)> done = [];
        void Schedule(int milliseconds, string name) => GHandler.WaitForMillSeconds(milliseconds, () => done.Add((name, Clock.Frame)));
        Schedule(300, "late");
        Schedule(100, "first");
        Schedule(101, "second");
        GHandler.WaitForMillSeconds(102, () => done.Add(("stopped", 0))).Stop();
        Clock.Scale = 0;
        GameLoop.Frame(0.2f);
        int frame = Clock.Frame;
        for (int i = 0; i < 10; i++)
            GameLoop.Frame(0.02f);
        Assert.Equal(["first", "second", "late"], done.Select(entry => entry.Name));
        Assert.Equal([frame, frame + 1], done.Take(2).Select(entry => entry.Frame));
    }
}
