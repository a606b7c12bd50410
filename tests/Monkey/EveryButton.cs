using Morvane.Engine;
using QProject;

namespace Morvane.Monkey;

/// <summary>
/// Presses every button that can be reached from the map and from the screens that the driver knows, each in a new game.
/// Reports buttons that do nothing, or that lead to a screen which Escape does not close.
/// </summary>
sealed class EveryButton(Story story, string[] habits)
{
    /// <summary>
    /// Maximum number of buttons with the same name to press, such as those of cards,
    /// and of buttons to press one after the other.
    /// </summary>
    const int Alike = 3, Deepest = 5;

    readonly Queue<Way> ways = new();
    readonly Dictionary<string, int> known = [];

    string? Event => habits.FirstOrDefault(static habit => habit is not ("poor" or "new"));

    /// <summary>Event screens are reached from the map while their event is running.</summary>
    IEnumerable<string> Screens => Event != null ? ["Map"]
        : GameDriver.ScreenNames.Where(static name => !name.StartsWith("Event", StringComparison.Ordinal) && !name.StartsWith("Trial", StringComparison.Ordinal)
            && name is not ("BossChallenge" or "Developer" or "CloudCompare"));

    /// <summary>Returns whether nothing went wrong.</summary>
    public bool Press()
    {
        foreach (string screen in Screens)
            ways.Enqueue(new Way(screen, []));
        int screens = ways.Count, pressed = -screens;
        for (; ways.TryDequeue(out var way); pressed++)
            foreach (string next in Visit(way))
                if (way.Buttons.Length < Deepest && IsNew(way, next))
                    ways.Enqueue(way with { Buttons = [.. way.Buttons, next] });
        story.Say($"{pressed} buttons pressed in {screens} screens and what they lead to");
        return story.Conclude();
    }

    IReadOnlyList<string> Visit(Way way)
    {
        string profile = Directory.CreateTempSubdirectory("buttons").FullName;
        var visit = new ButtonVisit(new HostOptions { Step = 1 / 30f, Seed = 1, Profile = profile, Trace = true }, story, way)
        {
            IsRich = !habits.Contains("new"),
            IsPoor = habits.Contains("poor"),
        };
        story.WriteLine($"0 visit {way}");
        story.Money.Forget();
        visit.Run(() => GameStart.Open(new GameOptions { Screen = way.Screen, Events = Event }));
        Directory.Delete(profile, recursive: true);
        return visit.Found;
    }

    /// <summary>Message boxes are used for many questions, so the button that opened one is part of its name.</summary>
    bool IsNew(Way way, string button)
    {
        string name = button.Contains("QMessageBox") || button.Contains("PaymentWindow") ? $"{way.Buttons.LastOrDefault()}{button}" : button;
        string kind = string.Concat(name.Where(static letter => !char.IsAsciiDigit(letter)));
        return (known[kind] = known.GetValueOrDefault(kind) + 1) <= Alike;
    }
}
