using Morvane.Engine;
using QProject;

namespace Morvane.Monkey;

/// <summary>
/// Presses every button that can be reached from the map and from the screens that the driver knows, each in a new game.
/// Reports buttons that do nothing, or that lead to a screen which Escape does not close.
/// </summary>
sealed class ButtonTest(RunLog log, string[] options)
{
    /// <summary>Maximum number of buttons with the same name to press, such as those of cards.</summary>
    const int MaxSameName = 3;

    /// <summary>Maximum number of buttons to press one after the other in one game.</summary>
    const int MaxPathLength = 5;

    readonly Queue<ButtonPath> pathsToVisit = new();
    readonly Dictionary<string, int> nameCounts = [];

    string? EventName => options.FirstOrDefault(static option => option is not ("poor" or "new"));

    /// <summary>
    /// The screens to start from. Those of events are not among them, because they are reached from the map while
    /// their event is running.
    /// </summary>
    IEnumerable<string> StartScreens => EventName != null ? ["Map"]
        : GameDriver.ScreenNames.Where(static name => !name.StartsWith("Event", StringComparison.Ordinal) && !name.StartsWith("Trial", StringComparison.Ordinal)
            && name is not ("BossChallenge" or "Developer" or "CloudCompare"));

    /// <summary>Returns whether nothing went wrong.</summary>
    public bool Run()
    {
        foreach (string screen in StartScreens)
            pathsToVisit.Enqueue(new ButtonPath(screen, []));
        int screens = pathsToVisit.Count, pressed = 0;
        while (pathsToVisit.TryDequeue(out var path))
        {
            pressed += path.Buttons.Length > 0 ? 1 : 0;         // the other buttons of the path were counted before
            foreach (string next in VisitPath(path))
                if (path.Buttons.Length < MaxPathLength && ShouldPress(path, next))
                    pathsToVisit.Enqueue(path with { Buttons = [.. path.Buttons, next] });
        }
        log.PrintLine($"{pressed} buttons pressed in {screens} screens and those that they open");
        return log.PrintSummary();
    }

    IReadOnlyList<string> VisitPath(ButtonPath path)
    {
        string profile = Directory.CreateTempSubdirectory("buttons").FullName;
        var session = new ButtonSession(new HostOptions { FrameSeconds = 1 / 30f, Seed = 1, Profile = profile, Trace = true }, log, path)
        {
            IsRich = !options.Contains("new"),
            IsPoor = options.Contains("poor"),
        };
        log.WriteLine($"0 visit {path}");
        log.Balances.Reset();
        session.Run(() => GameStart.Open(new GameOptions { Screen = path.Screen, Events = EventName }));
        Directory.Delete(profile, recursive: true);
        return session.FoundButtons;
    }

    /// <summary>
    /// Counts a button that was found, and returns whether to press it. Message boxes are used for many questions, so
    /// the button that opened one is part of the name.
    /// </summary>
    bool ShouldPress(ButtonPath path, string button)
    {
        string name = button.Contains("QMessageBox") || button.Contains("PaymentWindow") ? $"{path.Buttons.LastOrDefault()}{button}" : button;
        string nameWithoutDigits = string.Concat(name.Where(static character => !char.IsAsciiDigit(character)));
        return (nameCounts[nameWithoutDigits] = nameCounts.GetValueOrDefault(nameWithoutDigits) + 1) <= MaxSameName;
    }
}
