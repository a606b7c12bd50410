using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>For developers: shows the frame rate on its label.</summary>
public sealed class FrameRate : Component
{
    const float UpdateSeconds = 0.5f;

    int firstFrame;
    double since;

    protected override void OnFrame()
    {
        double elapsedSeconds = Clock.Now - since;
        if (elapsedSeconds < UpdateSeconds)
            return;
        GetComponent<Label>()!.Text = string.Create(CultureInfo.InvariantCulture, $"{(Clock.Frame - firstFrame) / elapsedSeconds:F0} fps");
        (firstFrame, since) = (Clock.Frame, Clock.Now);
    }
}
