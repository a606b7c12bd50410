using Morvane.Engine;

namespace QProject;

/// <summary>What to open in place of the game's own beginning, for people and scripts that look at one thing.</summary>
public sealed record GameOptions
{
    public int? Mission { get; init; }

    /// <summary>The kind of battle; without one it is the campaign's.</summary>
    public string? Mode { get; init; }

    public string? Scene { get; init; }

    public string? Screen { get; init; }

    public string? Template { get; init; }

    /// <summary>A driver presses the buttons that a player would.</summary>
    public bool Auto { get; init; }

    /// <summary>The game fights its battles; everything else is left to the player.</summary>
    public bool AutoFight { get; init; }

    public string? Language { get; init; }

    /// <summary>The live events that run, as <see cref="LocalServer"/> reads them; null for none but the one that <see cref="Screen"/> needs.</summary>
    public string? Events { get; init; }

    /// <summary>Turns on the developer switch, <see cref="QSystem.isUseCheat"/>.</summary>
    public bool Developer { get; init; }

    /// <summary>The file that keeps what the game reports.</summary>
    public string? Reports { get; init; }

    /// <summary>A game that somebody plays from its beginning has live events, unless he says otherwise.</summary>
    public static GameOptions Take(Arguments arguments)
    {
        var options = Read(arguments);
        bool isPlain = options is { Mission: null, Mode: null, Scene: null, Screen: null, Auto: false, AutoFight: false };
        return options with { Events = options.Events ?? (isPlain ? LocalServer.Calendar : null) };
    }

    static GameOptions Read(Arguments arguments) => new()
    {
        Mission = arguments.TakeNumber<int>("mission"),
        Mode = arguments.TakeText("mode"),
        Scene = arguments.TakeText("scene"),
        Screen = arguments.TakeText("screen"),
        Template = arguments.TakeText("template"),
        Auto = arguments.TakeSwitch("auto"),
        AutoFight = arguments.TakeSwitch("auto-fight"),
        Language = arguments.TakeText("language"),
        Events = arguments.TakeText("events"),
        Reports = arguments.TakeText("reports"),
        Developer = arguments.TakeSwitch("developer"),
    };
}
