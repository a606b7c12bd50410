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

    ScenePainter scene = null!;
    WidgetPainter widgets = null!;

    [Params("Map", "Mission", "Endless", "Sniper", "Equipment", "Shop", "Quests", "Options")]
    public string Screen { get; set; } = "";

    [GlobalSetup]
    public void Open()
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        new HeadlessHost(new HostOptions { Frames = FramesToMap, Step = 0.05f, Seed = 1, Profile = profile })
            .Run(() => GameStart.Open(new GameOptions { Screen = "Map" }));
        Gl.LoadEmpty();
        scene = new ScenePainter();
        widgets = new WidgetPainter(scene);
        Rest();
        var before = Environment.CpuUsage.TotalTime;
        GameDriver.Open(Screen);
        Frame();
        Console.WriteLine($"// {Screen} opened in {(Environment.CpuUsage.TotalTime - before).TotalMilliseconds:F0} ms of processor time");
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
