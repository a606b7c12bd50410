using System.Diagnostics;

namespace Morvane.Engine.Desktop;

/// <summary>Tells the trace how long frames take and what their pictures cost.</summary>
sealed class FrameTimes
{
    readonly double[] milliseconds = new double[100];
    long last = Stopwatch.GetTimestamp();
    int count;

    /// <summary>Call it once a frame, when the picture is in the window.</summary>
    public void Count()
    {
        long now = Stopwatch.GetTimestamp();
        milliseconds[count++] = Stopwatch.GetElapsedTime(last, now).TotalMilliseconds;
        last = now;
        if (count < milliseconds.Length)
            return;
        count = 0;
        if (!Trace.IsOn)
            return;
        Array.Sort(milliseconds);
        Trace.Event("picture", $"quality={Graphics.Quality} median={milliseconds[50]:F1}ms slowest={milliseconds[^1]:F1}ms draws={Graphics.Draws} triangles={Graphics.Triangles}");
    }
}
