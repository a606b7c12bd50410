using System.Diagnostics;
using System.Runtime;
using BenchmarkDotNet.Attributes;
using Morvane.Engine;
using Morvane.Engine.Desktop.Painting;
using QProject;

namespace Morvane.Benchmarks;

/// <summary>
/// The processor's share of a frame of each screen over the map, drawn through OpenGL functions that do nothing. The log says
/// what it took to open it for the first time, with pictures read and code compiled.
/// </summary>
[MemoryDiagnoser]
public class ScreenBenchmarks
{
    const int FramesToMap = 250, FramesToRest = 100;

    /// <summary>Pictures are read beside the game, which runs much faster here than before a player.</summary>
    const int SecondsOnLoadingScreen = 2;

    ScenePainter scene = null!;
    WidgetPainter widgets = null!;

    [Params("Map", "Mission", "Endless", "Sniper", "Equipment", "Shop", "Quests", "Options")]
    public string Screen { get; set; } = "";

    [GlobalSetup]
    public void Open()
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        new HeadlessHost(new HostOptions { Frames = FramesToMap, Step = 0.05f, Seed = 1, Profile = profile }).Run(() =>
        {
            Gl.LoadEmpty();
            scene = new ScenePainter();
            widgets = new WidgetPainter(scene);
            GameStart.Open(new GameOptions { Screen = "Map" });
        });
        Rest();
        Thread.Sleep(SecondsOnLoadingScreen * 1000);
        Rest();
        var before = (Processor: Environment.CpuUsage.TotalTime, Clock: Stopwatch.GetTimestamp(), Compiling: JitInfo.GetCompilationTime(true));
        GameDriver.Open(Screen);
        Frame();
        Console.WriteLine($"// {Screen} opened in {Stopwatch.GetElapsedTime(before.Clock).TotalMilliseconds:F0} ms, "
            + $"{(JitInfo.GetCompilationTime(true) - before.Compiling).TotalMilliseconds:F0} of them compiling; "
            + $"{(Environment.CpuUsage.TotalTime - before.Processor).TotalMilliseconds:F0} ms of processor time on all threads");
        Rest();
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
