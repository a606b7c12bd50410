namespace Morvane.Engine;

/// <summary>Messages for the developer, one per line, on the error stream and, in runs with a player, in a file.</summary>
public static class Log
{
    sealed class State
    {
        public readonly List<string> Errors = [];
        public readonly HashSet<string> Once = [];
        public StreamWriter? File;
        public string? FileName;
    }

    static readonly PerRun<State> state = new(() => new State());

    [ThreadStatic] static string? locationPrefix;

    /// <summary>All errors of this run.</summary>
    public static IReadOnlyList<string> Errors => state.Value.Errors;

    /// <summary>The file, which players can send; null if none is written.</summary>
    public static string? File => state.Value.FileName;

    /// <summary>Adds a position such as "file:12" to errors and warnings of this thread until the result is disposed.</summary>
    public static IDisposable WithLocation(string location) => new LocationScope(location);

    public static void Info(string text) => Write("info", text);

    public static void Warning(string text) => Write("warning", locationPrefix + text);

    public static void Error(string text)
    {
        lock (state)
            state.Value.Errors.Add(locationPrefix + text);
        Write("error", locationPrefix + text);
        Trace.Event("error", $"{locationPrefix}{text}");
    }

    /// <summary>Logs an exception that was caught in the callback of one component.</summary>
    public static void Error(Component component, Exception error) =>
        Error($"{component}: {error.GetType().Name}: {error.Message}\n{error.StackTrace}");

    /// <summary>Logs the same text only once per run, for anything missing that is requested in every frame.</summary>
    public static void ErrorOnce(string text)
    {
        lock (state)
            if (!state.Value.Once.Add(text))
                return;
        Error(text);
    }

    /// <summary>
    /// Also logs to a file that players can send, because they have no console. Most players restart the game before they
    /// send it, so the last log that is not empty is kept beside the new one.
    /// </summary>
    internal static void WriteTo(string file)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            if (new FileInfo(file) is { Exists: true, Length: > 0 })
                System.IO.File.Copy(file, Path.ChangeExtension(file, ".previous.txt"), overwrite: true);
            state.Value.File = new StreamWriter(file) { AutoFlush = true };
            state.Value.FileName = file;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Warning($"{file} cannot be written: {error.Message}");
        }
    }

    static void Write(string kind, string text)
    {
        lock (state)
        {
            WriteLine(Console.Error, $"{kind}: {text}");
            WriteLine(state.Value.File, $"{kind}: {text}");
        }
    }

    /// <summary>If the disk is full, the line is lost, but the game goes on. The error stream may be a file, too.</summary>
    static void WriteLine(TextWriter? output, string line)
    {
        try
        {
            output?.WriteLine(line);
        }
        catch (IOException)
        {
            // There is nowhere left to report this.
        }
    }

    sealed class LocationScope : IDisposable
    {
        readonly string? outer = locationPrefix;

        public LocationScope(string location) => locationPrefix = location + ": ";

        public void Dispose() => locationPrefix = outer;
    }
}
