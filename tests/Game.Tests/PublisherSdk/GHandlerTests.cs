using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.PublisherSdk;

public class GHandlerTests : Fresh
{
    [Fact]
    public void Callbacks_due_together_run_one_per_frame_in_order_of_time()
    {
        List<(string What, int Frame)> done = [];
        void Wait(int milliseconds, string what) => GHandler.WaitForMillSeconds(milliseconds, () => done.Add((what, Clock.Frame)));
        Wait(300, "late");
        Wait(100, "first");
        Wait(101, "second");
        GHandler.WaitForMillSeconds(102, () => done.Add(("stopped", 0))).Stop();
        Clock.Scale = 0;
        GameLoop.Frame(0.2f);
        int frame = Clock.Frame;
        for (int i = 0; i < 10; i++)
            GameLoop.Frame(0.02f);
        Assert.Equal(["first", "second", "late"], done.Select(one => one.What));
        Assert.Equal([frame, frame + 1], done.Take(2).Select(one => one.Frame));
    }
}
