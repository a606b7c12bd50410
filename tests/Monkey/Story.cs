using System.Text;

namespace Morvane.Monkey;

/// <summary>
/// Receives the trace of the game and of the monkey, and writes it to a file. Faults are printed with the
/// preceding lines, each kind of fault once.
/// </summary>
sealed class Story : TextWriter
{
    /// <summary>Number of lines that are printed before a fault.</summary>
    const int Before = 40;

    readonly TextWriter screen = Console.Out;
    readonly StreamWriter file;
    readonly Queue<string> last = new();
    readonly Dictionary<string, int> faults = [];
    readonly string name;

    public Story(string name)
    {
        this.name = name;
        file = new StreamWriter(name);
        Console.SetOut(this);
    }

    public override Encoding Encoding => Encoding.UTF8;

    public Money Money { get; } = new();

    /// <summary>Number of lines received, without reports. It grows whenever something happens.</summary>
    public int Length { get; private set; }

    public override void WriteLine(string? line)
    {
        line ??= "";
        lock (last)
        {
            Length += line.Contains(" report ", StringComparison.Ordinal) ? 0 : 1;
            file.WriteLine(line);
            last.Enqueue(line);
            if (last.Count > Before)
                last.Dequeue();
        }
        if (line.Split(' ', 3) is not [_, var what, var details])
            return;
        if (what == "error")
            Fault(details);
        else if (Money.Hear(what, details) is { } wrong)
            Fault(wrong);
    }

    /// <summary>Writes a line to the console and to the file.</summary>
    public void Say(string text)
    {
        screen.WriteLine(text);
        file.WriteLine(text);
    }

    public void Fault(string what)
    {
        // Faults that differ only in the object or in numbers count as the same fault.
        string kind = string.Concat(string.Join('\n', what.Split('\n').Take(3)).Where(static letter => !char.IsAsciiDigit(letter)));
        faults[kind] = faults.GetValueOrDefault(kind) + 1;
        if (faults[kind] > 1)
            return;
        lock (last)
            Say($"\n======== FAULT {faults.Count}: {what}\n{string.Join('\n', last.Select(static line => "    " + line.Split('\n')[0]))}\n");
    }

    /// <summary>Returns whether nothing went wrong.</summary>
    public bool Conclude()
    {
        foreach (var (kind, times) in faults)
            Say($"{times} x {kind.Split('\n')[0]}");
        Say($"{faults.Count} kinds of faults; the whole story: {name}");
        return faults.Count == 0;
    }

    public override void Flush() => file.Flush();

    protected override void Dispose(bool disposing)
    {
        Console.SetOut(screen);
        file.Dispose();
        base.Dispose(disposing);
    }
}
