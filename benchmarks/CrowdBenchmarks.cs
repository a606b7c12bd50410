using System.Numerics;
using BenchmarkDotNet.Attributes;
using Morvane.Engine;

namespace Morvane.Benchmarks;

/// <summary>
/// Measures a run without a window: 20 zombies walk through the court of the hospital below a screen of 200 widgets. A frame
/// simulates 16.7 ms of game time, and may take a twentieth of that.
/// </summary>
[MemoryDiagnoser]
public class CrowdBenchmarks
{
    const int Walkers = 20, Widgets = 200;

    readonly List<NavigationAgent> agents = [];
    readonly List<Label> labels = [];
    int frame;

    [GlobalSetup]
    public void BuildScene()
    {
        HospitalCourt.Build();
        for (int i = 0; i < Walkers; i++)
        {
            var figure = new SceneObject("Zombie").AddComponent<Figure>();
            figure.Model = "Zombies/policeman";
            figure.Transform.Position = new Vector3(i % 8 - 4, 0, 2 + i / 8);
            foreach (string bone in figure.File.Skeleton.Names.Take(20))
                figure.GetBone(bone);                  // creates an object for the bone, as the game does for hit boxes
            var player = figure.AddComponent<ClipPlayer>();
            player.Add(Resources.Clip("Zombies/Animation/Walk/Move.MoveRun1")!).Wrap = WrapMode.Loop;
            player.Play("Move.MoveRun1");
            agents.Add(figure.AddComponent<NavigationAgent>());
            agents[^1].Radius = 0.3f;
        }
        var root = new SceneObject("Screen").AddComponent<UiRoot>().Transform;
        for (int i = 0; i < Widgets; i++)
        {
            var widget = new SceneObject("Label", root).AddComponent<Label>();
            widget.Transform.LocalPosition = new Vector3(i % 20 * 50 - 500, i / 20 * 36 - 160, 0);
            labels.Add(widget);
        }
    }

    [Benchmark]
    public void Frame()
    {
        foreach (var agent in agents)
            if (!agent.HasPath)
                agent.Destination = new Vector3(-agent.Position.X + 0.5f, 0, 12 - agent.Position.Z);
        labels[frame++ % Widgets].Text = frame.ToString();
        GameLoop.Frame(1 / 60f);
    }
}
