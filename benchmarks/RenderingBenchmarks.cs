using System.Numerics;
using BenchmarkDotNet.Attributes;
using Morvane.Engine;
using Morvane.Engine.Desktop.Painting;

namespace Morvane.Benchmarks;

/// <summary>
/// Measures the CPU time of drawing a full battle. The OpenGL functions are stubs. A frame may take 1.5 ms,
/// including widgets, and must not allocate.
/// </summary>
[MemoryDiagnoser]
public class RenderingBenchmarks
{
    const int Zombies = 30, Widgets = 300;

    ScenePainter scene = null!;
    WidgetPainter widgets = null!;

    [Params(Quality.Low, Quality.High)]
    public Quality Quality { get; set; }

    [GlobalSetup]
    public void BuildScene()
    {
        Gl.LoadEmpty();
        Graphics.Quality = Quality;
        new SceneObject("Place").AddComponent<BattlePlace>().Path = "Places/city_corner";
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0, 1.7f, 0);
        for (int i = 0; i < Zombies; i++)
        {
            var figure = new SceneObject("Zombie").AddComponent<Figure>();
            figure.Model = "Zombies/policeman";
            figure.Transform.Position = new Vector3(i % 6 - 2.5f, 0, 6 + i / 6 * 2);
            var player = figure.AddComponent<ClipPlayer>();
            player.Add(Resources.Clip("Zombies/Animation/Walk/Move.MoveRun1")!).Wrap = WrapMode.Loop;
            player.Play("Move.MoveRun1");
        }
        for (int i = 0; i < 10; i++)
        {
            var effect = new SceneObject("Effect").AddComponent<Effect>();
            effect.Transform.Position = new Vector3(i - 5, 1, 8);
            effect.Loops = true;
            effect.Path = i % 2 == 0 ? "Effects/Scenery/fire" : "Effects/EF_BeShoot_0001";
        }
        FillScreen();
        scene = new ScenePainter();
        widgets = new WidgetPainter(scene);
        for (int i = 0; i < 100; i++)
            Frame();
    }

    static void FillScreen()
    {
        var root = new SceneObject("Screen").AddComponent<UiRoot>().Transform;
        for (int i = 0; i < Widgets; i++)
        {
            var sceneObject = new SceneObject("Widget", root);
            sceneObject.Transform.LocalPosition = new Vector3(i % 20 * 50 - 500, i / 20 * 36 - 260, 0);
            if (i % 3 == 0)
                sceneObject.AddComponent<Label>().Text = $"Item {i}";
            else
                sceneObject.AddComponent<Icon>().IconName = i % 3 == 1 ? "grenade" : "rage";
        }
    }

    [Benchmark]
    public void Frame()
    {
        GameLoop.Frame(1 / 60f);
        scene.Draw(1280, 720);
        widgets.Draw(1280, 720);
    }
}
