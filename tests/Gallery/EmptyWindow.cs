using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>Only a window, its clock and its size.</summary>
public sealed class EmptyWindow : Exhibit
{
    public override int Frames => 5;

    protected override void Build() { }

    public override void Check()
    {
        Expect(Clock.Frame == Frames);
        Expect(Host.Current!.ScreenSize.X > 0);
    }
}
