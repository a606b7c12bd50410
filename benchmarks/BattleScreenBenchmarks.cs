using BenchmarkDotNet.Attributes;
using Morvane.Engine;
using Morvane.Engine.Desktop.Painting;
using QProject;

namespace Morvane.Benchmarks;

/// <summary>Measures the battle screen per frame in the middle of a fight. The OpenGL functions are stubs.</summary>
[MemoryDiagnoser]
public class BattleScreenBenchmarks
{
    const int FramesToFight = 500;

    WidgetPainter painter = null!;
    int shots;

    [GlobalSetup]
    public void StartBattle()
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        new HeadlessHost(new HostOptions { Frames = FramesToFight, FrameSeconds = 0.05f, Seed = 1, Profile = profile })
            .Run(() => GameStart.Open(new GameOptions { Mission = 1, Auto = true }));
        Gl.LoadEmpty();
        painter = new WidgetPainter(new ScenePainter());
        for (int i = 0; i < 10; i++)
            Draw();
        Console.WriteLine($"// {QSystem.instance.gameCurState}, {SceneObject.FindAll<Widget>().Count} widgets");
    }

    /// <summary>Nothing changes.</summary>
    [Benchmark]
    public void Draw() => painter.Draw(1280, 720);

    /// <summary>A shot hits: the spread grows, the magazine loses a bullet, and the hit marker appears.</summary>
    [Benchmark]
    public void Shot()
    {
        var screen = GuiManager.instance.mainUIController!.mainUIEvent!;
        shots++;
        screen.bulletNum!.Show(shots % 30, 80);
        screen.targetPanel!.UpdateAccuracy(shots % 10);
        screen.hitMark!.Show(shots % 5 == 0, EffectID.BulletFleshHit, isLoud: false);
        Draw();
    }
}
