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
            if (arguments.TakeSwitch("help"))
            {
                Console.Write(Usage.Text);
                return 0;
            }
            options = HostOptions.Parse(arguments);
            game = GameOptions.Parse(arguments);
            arguments.ThrowIfUnused();
        }
        catch (ArgumentException mistake)
        {
            // On Windows the arguments may come from a shortcut, where there is no console.
            FatalErrorDialog.Show($"{mistake.Message}. --help lists all arguments.", isSeen: OperatingSystem.IsWindows());
            return 2;
        }
        // Reports exceptions of other threads, which end the process. Those of the game loop are caught below.
        AppDomain.CurrentDomain.UnhandledException += (_, end) => FatalErrorDialog.Show((Exception)end.ExceptionObject, options.IsInteractive);
        try
        {
            Host host = options.Headless ? new HeadlessHost(options) : new DesktopHost(options) { ReadAhead = ReadAhead.StartMenu };
            host.Run(() => GameStart.Open(game));
            return 0;
        }
        catch (HostException reason)
        {
            FatalErrorDialog.Show(reason.Message, options.IsInteractive);
            return 1;
        }
        catch (Exception error)
        {
            FatalErrorDialog.Show(error, options.IsInteractive);
            return 1;
        }
    }
}
