using System.Diagnostics;
using Raylib_cs;

namespace Morvane.Engine.Desktop;

/// <summary>Tells the trace how long frames take and what their pictures cost, and whoever watches the quality.</summary>
/// <param name="quality">Null where nobody looks at the pictures as they come.</param>
sealed class FrameTimes(QualityWatch? quality)
{
    readonly double[] milliseconds = new double[100];
    long last = Stopwatch.GetTimestamp();
    int count;

    /// <summary>The next frame follows a rest: its length says nothing, and neither do those before it.</summary>
    public void BeginAnew() => (last, count) = (Stopwatch.GetTimestamp(), 0);

    /// <summary>Call it once a frame, when the picture is in the window.</summary>
    public void Count()
    {
        long now = Stopwatch.GetTimestamp();
        milliseconds[count++] = Stopwatch.GetElapsedTime(last, now).TotalMilliseconds;
        last = now;
        if (count < milliseconds.Length)
            return;
        count = 0;
        Array.Sort(milliseconds);
        quality?.Judge(milliseconds[50], Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()));
        if (!Trace.IsOn)
            return;
        Trace.Event("picture", $"quality={Graphics.Quality} median={milliseconds[50]:F1}ms slowest={milliseconds[^1]:F1}ms draws={Graphics.Draws} triangles={Graphics.Triangles}");
    }
}
