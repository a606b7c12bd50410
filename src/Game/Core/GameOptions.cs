using Morvane.Engine;

namespace QProject;

/// <summary>Arguments that open one part of the game directly, for developers and scripts.</summary>
public sealed record GameOptions
{
    public int? Mission { get; init; }

    /// <summary>The mode of the battle; null for the campaign.</summary>
    public string? Mode { get; init; }

    public string? Scene { get; init; }

    public string? Screen { get; init; }

    public string? Template { get; init; }

    /// <summary>Whether a driver presses the buttons instead of a player.</summary>
    public bool Auto { get; init; }

    /// <summary>Whether the game fights the battles, and leaves everything else to the player.</summary>
    public bool AutoFight { get; init; }

    public string? Language { get; init; }

    /// <summary>
    /// The active live events, in the format of <see cref="LocalServer"/>; null for none except
    /// the one that <see cref="Screen"/> needs.
    /// </summary>
    public string? Events { get; init; }

    /// <summary>Turns on the developer switch, <see cref="QSystem.isUseCheat"/>.</summary>
    public bool Developer { get; init; }

    /// <summary>The file to which the game's reports are written.</summary>
    public string? Reports { get; init; }

    /// <summary>
    /// Reads the options. A game that a player starts normally has live events, unless the arguments say otherwise.
    /// </summary>
    public static GameOptions Parse(Arguments arguments)
    {
        var options = Read(arguments);
        bool isPlain = options is { Mission: null, Mode: null, Scene: null, Screen: null, Auto: false, AutoFight: false };
        return options with { Events = options.Events ?? (isPlain ? LocalServer.Calendar : null) };
    }

    static GameOptions Read(Arguments arguments) => new()
    {
        Mission = arguments.ReadNumber<int>("mission"),
        Mode = arguments.ReadText("mode"),
        Scene = arguments.ReadText("scene"),
        Screen = arguments.ReadText("screen"),
        Template = arguments.ReadText("template"),
        Auto = arguments.ReadSwitch("auto"),
        AutoFight = arguments.ReadSwitch("auto-fight"),
        Language = arguments.ReadText("language"),
        Events = arguments.ReadText("events"),
        Reports = arguments.ReadText("reports"),
        Developer = arguments.ReadSwitch("developer"),
    };
}
