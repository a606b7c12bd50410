using System.Runtime.InteropServices;

namespace Morvane;

/// <summary>The list of arguments that <c>--help</c> prints. README.md has the same list.</summary>
static partial class Usage
{
    const int ParentProcess = -1;

    const string Text = """
        Usage: ./play [arguments]

        Without arguments, the game opens its start menu.

        Open a part of the game:
          --mission N          start mission N of the campaign
          --mode NAME          start a battle of another kind, with --mission for its number:
                               endless, sniper, challenge, crossbowEventTrialTarget ...
          --scene NAME         open this scene
          --screen NAME        open this screen
          --template PATH      open this template, relative to content and without .yaml
          --events NAME        run one live event: crates, trial, ladder, boss, exchange or offers,
                               from today or from a day as in crates@2026-03-05; or none, or calendar
          --auto               let the game play itself
          --auto-fight         let the game play only its battles

        Change how it runs:
          --profile DIR        keep saves, settings and logs in this folder
          --language L         use another language, such as de
          --date DAY           start the calendar on this day, such as 2026-03-05
          --seed N             use a fixed random seed
          --size 1280x720      set the size of the window
          --fullscreen         open in full screen
          --quality LEVEL      set the graphics quality: low, medium or high
          --developer          enable the developer tools
          --headless           run without a window, as fast as the processor allows
          --frames N           stop after N frames
          --step S             make every frame S seconds long, so that runs are deterministic

        Record what happens:
          --shot FILE          save a screenshot of the last frame (see --frames)
          --shots DIR          save screenshots in this folder
          --every N            save every Nth frame there, instead of every 60th
          --trace              print one line for each game event
          --reports FILE       save the analytics data to this file
          --help               print this list

        """;

    public static void Print()
    {
        // A published game has no console of its own on Windows. This uses the one from which it was started.
        if (OperatingSystem.IsWindows())
            _ = AttachConsole(ParentProcess);
        Console.Write(Text);
    }

    [LibraryImport("kernel32.dll")]
    private static partial int AttachConsole(int process);
}
