using Morvane.Engine;
using Morvane.Engine.Desktop;
using QProject;

namespace Morvane;

static class Program
{
    static int Main(string[] args)
    {
        HostOptions options;
        GameOptions game;
        try
        {
            var arguments = new Arguments(args);
            if (arguments.ReadSwitch("help"))
            {
                Usage.Print();
                return 0;
            }
            options = HostOptions.Parse(arguments);
            game = GameOptions.Parse(arguments);
            arguments.ThrowIfUnused();
        }
        catch (ArgumentException error)
        {
            // On Windows the arguments may come from a shortcut, where there is no console.
            FatalErrorDialog.Show($"{error.Message}. --help lists all arguments.", isInteractive: OperatingSystem.IsWindows());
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
