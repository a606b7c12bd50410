using System.Diagnostics;
using Raylib_cs;

namespace Morvane.Engine.Desktop;

/// <summary>Reports frame times and drawing costs to the trace, and frame times to the <see cref="AdaptiveQuality"/>.</summary>
/// <param name="quality">Null in scripted runs, which keep their quality.</param>
sealed class FrameTimes(AdaptiveQuality? quality)
{
    readonly double[] milliseconds = new double[100];
    long last = Stopwatch.GetTimestamp();
    int count;

    /// <summary>
    /// Discards the frames measured so far and starts again. Call it after a pause,
    /// which would otherwise count as a long frame.
    /// </summary>
    public void Restart() => (last, count) = (Stopwatch.GetTimestamp(), 0);

    /// <summary>Call it once per frame, after the frame has been shown in the window.</summary>
    public void AddFrame()
    {
        long now = Stopwatch.GetTimestamp();
        milliseconds[count++] = Stopwatch.GetElapsedTime(last, now).TotalMilliseconds;
        last = now;
        if (count < milliseconds.Length)
            return;
        count = 0;
        Array.Sort(milliseconds);
        quality?.AddMeasurement(milliseconds[50], Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()));
        if (!Trace.IsOn)
            return;
        Trace.Event("picture",
            $"quality={Graphics.Quality} median={milliseconds[50]:F1}ms slowest={milliseconds[^1]:F1}ms draws={Graphics.Draws} triangles={Graphics.Triangles}");
    }
}
