using Morvane.Engine;
using Morvane.Engine.Desktop;

namespace Morvane.Gallery;

/// <summary>
/// Opens one exhibit: <c>dotnet run --project tests/Gallery -- NAME[:CHOICE] [--shot FILE] [--frames N] [--size 1280x720]
/// …</c>, with the arguments of the game. With <c>--check</c> it ends by itself, and the exit code is 1 if anything failed.
/// The player's own saved game is neither read nor written.
/// </summary>
static class Program
{
    static readonly Type[] exhibits = [.. typeof(Exhibit).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Exhibit)) && !type.IsAbstract).OrderBy(type => type.Name)];

    static int Main(string[] words)
    {
        var arguments = new Arguments(words);
        string[] nameAndChoice = (arguments.ReadPositional() ?? "").Split(':');
        if (Find(nameAndChoice[0]) is not { } type)
        {
            Console.WriteLine("Name one of these:\n  " + string.Join("\n  ", exhibits.Select(exhibit => exhibit.Name)));
            return 2;
        }
        Exhibit.Choice = nameAndChoice.Length > 1 ? nameAndChoice[1] : "";
        bool runCheck = arguments.ReadSwitch("check");
        var options = HostOptions.Parse(arguments);
        arguments.ThrowIfUnused();

        Exhibit? exhibit = null;
        var freshProfile = options.Profile == null ? Directory.CreateTempSubdirectory("morvane") : null;
        options = options with { Profile = options.Profile ?? freshProfile!.FullName };
        if (runCheck || options.ScreenshotFile != null)
        {
            int frames = options.Frames > 0 ? options.Frames : ((Exhibit)Activator.CreateInstance(type)!).Frames;
            options = options with { Frames = frames, FrameSeconds = options.FrameSeconds > 0 ? options.FrameSeconds : 1 / 60f, Seed = options.Seed ?? 1 };
        }
        Host host = options.Headless ? new HeadlessHost(options) : new DesktopHost(options);
        host.Run(() => exhibit = (Exhibit)new SceneObject(type.Name).AddComponent(type));
        if (runCheck)
            exhibit!.Check();
        freshProfile?.Delete(true);
        return runCheck && Log.Errors.Count > 0 ? 1 : 0;
    }

    static Type? Find(string name) =>
        exhibits.FirstOrDefault(type => type.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
}
