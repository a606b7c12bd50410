using System.Numerics;
using BenchmarkDotNet.Attributes;
using Morvane.Engine;

namespace Morvane.Benchmarks;

/// <summary>Measures deaths one metre apart: an average frame of the second in which all ragdolls fall.</summary>
[MemoryDiagnoser]
public class RagdollBenchmarks
{
    const int Frames = 60;

    readonly List<Ragdoll> ragdolls = [];
    Figure alive = null!;

    [Params(1, 5, 10)]
    public int Deaths { get; set; }

    [GlobalSetup]
    public void BuildScene()
    {
        var ground = new SceneObject("Ground").AddComponent<BoxCollider>();
        (ground.Size, ground.Center) = (new Vector3(100, 1, 100), new Vector3(0, -0.5f, 0));
        alive = new SceneObject("Alive").AddComponent<Figure>();
        alive.Model = "Zombies/policeman";
        for (int i = 0; i < Deaths; i++)
        {
            var figure = new SceneObject("Zombie").AddComponent<Figure>();
            figure.Model = "Zombies/policeman";
            figure.Transform.Position = new Vector3(i % 5, 0, i / 5);
            ragdolls.Add(figure.AddComponent<Ragdoll>());
        }
    }

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Fall()
    {
        foreach (var ragdoll in ragdolls)
        {
            ragdoll.Fall();
            ragdoll.Bodies[0].AddForce(new Vector3(0, 0, 2000), ragdoll.Bodies[1].Position);
        }
        for (int frame = 0; frame < Frames; frame++)
            GameLoop.Frame(1f / Frames);
        foreach (var ragdoll in ragdolls)
        {
            ragdoll.GetUp();
            ragdoll.GetComponent<Figure>()!.CopyPose(alive);
        }
    }
}
