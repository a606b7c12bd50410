using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests.Objects;

public class InputTests : EngineTest
{
    [Fact]
    public void A_click_within_one_frame_still_begins_and_ends_a_touch()
    {
        Input.ReportPointer(new Vector2(10, 20));
        Input.ReportButton(PointerButton.Left, true);
        Input.ReportButton(PointerButton.Left, false);
        Input.ReportKey(Key.Escape, true);
        Input.ReportKey(Key.Escape, false);
        var phases = new List<TouchPhase>();
        var escape = new List<bool>();
        for (int i = 0; i < 4; i++)
        {
            Input.BeginFrame();
            phases.AddRange(Input.Touches.Select(touch => touch.Phase));
            escape.Add(Input.WasPressed(Key.Escape));
        }
        Assert.Equal([TouchPhase.Began, TouchPhase.Ended], phases);
        Assert.Single(escape, pressed => pressed);
        Assert.False(Input.IsHeld(Key.Escape));
    }
}
