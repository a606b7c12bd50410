using System.Diagnostics;
using System.Runtime;
using BenchmarkDotNet.Attributes;
using Morvane.Engine;
using Morvane.Engine.Desktop.Painting;
using QProject;

namespace Morvane.Benchmarks;

/// <summary>
/// The processor's share of a frame of each screen over the map or over a battle, drawn through OpenGL functions that do
/// nothing. The log says what it took to open it for the first time, and how long the slowest frame was while it filled.
/// </summary>
[MemoryDiagnoser]
public class ScreenBenchmarks
{
    const int FramesToMap = 250, FramesToBattle = 320, FramesToRest = 100, FramesToFill = 600;

    /// <summary>Pictures are read beside the game, which runs much faster here than before a player.</summary>
    const int SecondsOnLoadingScreen = 2;

    static readonly Dictionary<string, Func<GuiManager, GuiController?>> OverBattle = new()
    {
        ["Pause"] = static screens => screens.pauseGameUIController,
        ["Revive"] = static screens => screens.reviveUIController,
        ["Result"] = static screens => screens.uiResultControl,
    };

    ScenePainter scene = null!;
    WidgetPainter widgets = null!;

    [Params("Map", "Mission", "Endless", "Sniper", "Equipment", "Shop", "Store", "Quests", "DailyTasks", "Achievements", "Challenges", "Options", "Pause", "Revive", "Result")]
    public string Screen { get; set; } = "";

    [GlobalSetup]
    public void Open()
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        bool isInBattle = OverBattle.TryGetValue(Screen, out var screen);
        new HeadlessHost(new HostOptions { Frames = isInBattle ? FramesToBattle : FramesToMap, Step = 0.05f, Seed = 1, Profile = profile }).Run(() =>
        {
            Gl.LoadEmpty();
            scene = new ScenePainter();
            widgets = new WidgetPainter(scene);
            GameStart.Open(isInBattle ? new GameOptions { Mission = 1 } : new GameOptions { Screen = "Map" });
        });
        Rest();
        Thread.Sleep(SecondsOnLoadingScreen * 1000);
        Rest();
        var before = (Processor: Environment.CpuUsage.TotalTime, Clock: Stopwatch.GetTimestamp(), Compiling: JitInfo.GetCompilationTime(true));
        if (isInBattle)
            GuiManager.instance.Show(screen!(GuiManager.instance)!);
        else
            GameDriver.Open(Screen);
        Frame();
        Console.WriteLine($"// {Screen} opened in {Stopwatch.GetElapsedTime(before.Clock).TotalMilliseconds:F0} ms, "
            + $"{(JitInfo.GetCompilationTime(true) - before.Compiling).TotalMilliseconds:F0} of them compiling; "
            + $"{(Environment.CpuUsage.TotalTime - before.Processor).TotalMilliseconds:F0} ms of processor time on all threads; "
            + $"slowest frame after that: {Fill():F0} ms");
    }

    /// <summary>Lets everything come in that a screen shows bit by bit.</summary>
    /// <returns>Milliseconds of the slowest frame.</returns>
    double Fill()
    {
        double slowest = 0;
        for (int frame = 0; frame < FramesToFill; frame++)
        {
            long begun = Stopwatch.GetTimestamp();
            Frame();
            slowest = Math.Max(slowest, Stopwatch.GetElapsedTime(begun).TotalMilliseconds);
        }
        return slowest;
    }

    void Rest()
    {
        for (int frame = 0; frame < FramesToRest; frame++)
            Frame();
    }

    [Benchmark]
    public void Frame()
    {
        GameLoop.Frame(1 / 60f);
        scene.Draw(1920, 1080);
        widgets.Draw(1920, 1080);
    }
}
