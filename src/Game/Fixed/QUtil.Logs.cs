namespace QProject;

public static partial class QUtil
{
    /// <summary>Marks a step for a profiler. Like <see cref="CDebug"/>, it does nothing in the published game.</summary>
    public static void LogProfiler(string name) { }

    public static void SaveLogs(string filename, string logs) => BoxLogs.SaveLogs(logs, filename + ".txt");
}
