using Morvane.Engine;
using Morvane.Engine.Desktop;
using QProject;

namespace Morvane;

static class Program
{
    static int Main(string[] words)
    {
        HostOptions options;
        GameOptions game;
        try
        {
            var arguments = new Arguments(words);
            options = HostOptions.Take(arguments);
            game = GameOptions.Take(arguments);
            arguments.ThrowIfAnyLeft();
        }
        catch (ArgumentException mistake)
        {
            // On Windows the arguments may come from a shortcut, where there is no console.
            LastWords.Say($"{mistake.Message}. The README lists all arguments.", isSeen: OperatingSystem.IsWindows());
            return 2;
        }
        // Reports exceptions of other threads, which end the process. Those of the game loop are caught below.
        AppDomain.CurrentDomain.UnhandledException += (_, end) => LastWords.Say((Exception)end.ExceptionObject, options.IsWatched);
        try
        {
            Host host = options.Headless ? new HeadlessHost(options) : new DesktopHost(options) { ReadAhead = ReadAhead.StartMenu };
            host.Run(() => GameStart.Open(game));
            return 0;
        }
        catch (HostException reason)
        {
            LastWords.Say(reason.Message, options.IsWatched);
            return 1;
        }
        catch (Exception error)
        {
            LastWords.Say(error, options.IsWatched);
            return 1;
        }
    }
}
