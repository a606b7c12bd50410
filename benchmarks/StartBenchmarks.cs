using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Morvane.Engine;
using QProject;

namespace Morvane.Benchmarks;

/// <summary>
/// Measures the time from the start of the game to the start menu and to the map, each in a new
/// process. Logos and fades take no time here.
/// </summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 5, iterationCount: 1, invocationCount: 1)]
public class StartBenchmarks
{
    [Benchmark]
    public void StartMenu() => Run(new GameOptions(), GameState.GAME_STATE_CHECK_SAVEGAME);

    [Benchmark]
    public void Map() => Run(new GameOptions { Screen = "Map" }, GameState.GAME_STATE_MAP);

    static void Run(GameOptions options, GameState end)
    {
        string profile = Directory.CreateTempSubdirectory("morvane-").FullName;
        new HeadlessHost(new HostOptions { Frames = 1, Seed = 1, Profile = profile }).Run(() => GameStart.Open(options));
        while (!QSystem.IsInstanceValid() || QSystem.instance.gameCurState != end)
            GameLoop.Frame(1 / 20f);
    }
}
