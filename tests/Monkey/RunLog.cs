using System.Text;

namespace Morvane.Monkey;

/// <summary>
/// Receives the trace of the game and of the monkey, and writes it to a file. Faults are printed with the
/// preceding lines, each kind of fault once.
/// </summary>
sealed class RunLog : TextWriter
{
    /// <summary>Number of lines that are printed before a fault.</summary>
    const int LinesBeforeFault = 40;

    readonly TextWriter console = Console.Out;
    readonly StreamWriter file;
    readonly Queue<string> lastLines = new();
    readonly Dictionary<string, int> faults = [];
    readonly string path;

    public RunLog(string path)
    {
        this.path = path;
        file = new StreamWriter(path);
        Console.SetOut(this);
    }

    public override Encoding Encoding => Encoding.UTF8;

    public BalanceChecker Balances { get; } = new();

    /// <summary>Number of lines received, without reports. It grows whenever something happens.</summary>
    public int LineCount { get; private set; }

    public override void WriteLine(string? line)
    {
        line ??= "";
        lock (lastLines)
        {
            LineCount += line.Contains(" report ", StringComparison.Ordinal) ? 0 : 1;
            file.WriteLine(line);
            lastLines.Enqueue(line);
            if (lastLines.Count > LinesBeforeFault)
                lastLines.Dequeue();
        }
        if (line.Split(' ', 3) is not [_, var eventName, var details])
            return;
        if (eventName == "error")
            ReportFault(details);
        else if (Balances.ProcessEvent(eventName, details) is { } fault)
            ReportFault(fault);
    }

    /// <summary>Writes a line to the console and to the file.</summary>
    public void PrintLine(string text)
    {
        console.WriteLine(text);
        file.WriteLine(text);
    }

    public void ReportFault(string text)
    {
        // Faults that differ only in the object or in numbers count as the same fault.
        string kind = string.Concat(string.Join('\n', text.Split('\n').Take(3)).Where(static character => !char.IsAsciiDigit(character)));
        faults[kind] = faults.GetValueOrDefault(kind) + 1;
        if (faults[kind] > 1)
            return;
        lock (lastLines)
            PrintLine($"\n======== FAULT {faults.Count}: {text}\n{string.Join('\n', lastLines.Select(static line => "    " + line.Split('\n')[0]))}\n");
    }

    /// <summary>Returns whether nothing went wrong.</summary>
    public bool PrintSummary()
    {
        foreach (var (kind, times) in faults)
            PrintLine($"{times} x {kind.Split('\n')[0]}");
        PrintLine($"{faults.Count} kinds of faults; complete log: {path}");
        return faults.Count == 0;
    }

    public override void Flush() => file.Flush();

    protected override void Dispose(bool disposing)
    {
        Console.SetOut(console);
        file.Dispose();
        base.Dispose(disposing);
    }
}
