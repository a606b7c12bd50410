using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>For developers: shows the frame rate on its label.</summary>
public sealed class FrameRate : Component
{
    const float Seconds = 0.5f;

    int firstFrame;
    double since;

    protected override void OnFrame()
    {
        double passed = Clock.Now - since;
        if (passed < Seconds)
            return;
        GetComponent<Label>()!.Text = string.Create(CultureInfo.InvariantCulture, $"{(Clock.Frame - firstFrame) / passed:F0} fps");
        (firstFrame, since) = (Clock.Frame, Clock.Now);
    }
}
