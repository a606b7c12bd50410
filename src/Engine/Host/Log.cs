namespace Morvane.Engine;

/// <summary>What went wrong, for the developer: a line each on the error stream and, while somebody plays, in a file.</summary>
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

    [ThreadStatic] static string? place;

    /// <summary>All errors of this run.</summary>
    public static IReadOnlyList<string> Errors => state.Value.Errors;

    /// <summary>What players can send; null while nothing is written.</summary>
    public static string? File => state.Value.FileName;

    /// <summary>Until the answer is disposed, errors and warnings of this thread begin with a place such as "file:12".</summary>
    public static IDisposable At(string where) => new Place(where);

    public static void Info(string text) => Write("info", text);

    public static void Warning(string text) => Write("warning", place + text);

    public static void Error(string text)
    {
        lock (state)
            state.Value.Errors.Add(place + text);
        Write("error", place + text);
        Trace.Event("error", $"{place}{text}");
    }

    /// <summary>An exception that was confined to the callback of one component.</summary>
    public static void Error(Component component, Exception error) =>
        Error($"{component}: {error.GetType().Name}: {error.Message}\n{error.StackTrace}");

    /// <summary>Says the same thing only once a run: for what is missing and asked for in every frame.</summary>
    public static void ErrorOnce(string text)
    {
        lock (state)
            if (!state.Value.Once.Add(text))
                return;
        Error(text);
    }

    /// <summary>
    /// Players have no console, but a file that they can send. Most start the game again before they think of it, so the last log that
    /// says anything stays beside the new one.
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

    /// <summary>On a full disk the line is lost, not the game. Desktops may keep the error stream in a file, too.</summary>
    static void WriteLine(TextWriter? output, string line)
    {
        try
        {
            output?.WriteLine(line);
        }
        catch (IOException)
        {
            // Nobody can be told.
        }
    }

    sealed class Place : IDisposable
    {
        readonly string? outer = place;

        public Place(string where) => place = where + ": ";

        public void Dispose() => place = outer;
    }
}
