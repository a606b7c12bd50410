using Morvane.Engine;

namespace QProject;

/// <summary>
/// The latest reports for all services. They are not sent, but stay on this machine. `--trace` shows
/// them, and `--reports FILE` saves all of them.
/// </summary>
public static partial class ReportLog
{
    /// <summary>Enough for the last battle of an evening and the return to the map; a few hundred kilobytes.</summary>
    public const int Size = 256;

    sealed class State
    {
        public readonly Queue<Report> Latest = new(Size);
        public StreamWriter? File;
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>Also writes all reports of this run to a file.</summary>
    public static void WriteTo(string path)
    {
        try
        {
            state.Value.File = new StreamWriter(path) { AutoFlush = true };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new HostException($"The reports cannot be written: {error.Message}");
        }
    }

    public static void Add(ReportChannel channel, string name, float? valueToSum, ReportValues values)
    {
        var current = state.Value;
        if (current.Latest.Count == Size)
            current.Latest.Dequeue();
        var report = new Report(Clock.RealTime, channel, name, valueToSum, values);
        current.Latest.Enqueue(report);
        Trace.Event("report", $"{report}");
        current.File?.WriteLine(report);
    }
}
