using System.Numerics;
using BenchmarkDotNet.Attributes;
using Morvane.Engine;
using Morvane.Range;
using QProject;

namespace Morvane.Benchmarks;

/// <summary>
/// Measures a shot per frame at 20 zombies in front of a wall. The difference to the frame without a shot is the whole cost
/// of a shot: hit tests, damage, reactions, and effects until they have faded out. It may be 0.2 ms.
/// </summary>
[MemoryDiagnoser]
public class GunBenchmarks
{
    const int Zombies = 20;
    const float Step = 0.02f;

    FiringRange range = null!;

    [ParamsAllValues]
    public GunInfos.GUNID Gun { get; set; }

    [GlobalSetup]
    public void Open()
    {
        PerRun.StartNew();
        new SceneObject("System").AddComponent<QSystem>().InitDataPlayerDefault();
        range = new FiringRange(new Vector3(0, 1.35f, 0), 0, (int)Gun);
        for (int i = 0; i < Zombies; i++)
            range.AddTarget(new Vector3((i % 5 - 2) * 0.8f, 0, 3 + i / 5 * 2));
        var wall = new SceneObject("Wall") { Layer = (int)QLayer.Ground };
        wall.Transform.Position = new Vector3(0, 0, 20);
        wall.AddComponent<BoxCollider>().Size = new Vector3(60, 60, 1);
        wall.AddComponent<ControlEffectObject>();
        for (int i = 0; i < 60; i++)
            GameLoop.Frame(Step);
    }

    [Benchmark(Baseline = true)]
    public void Frame() => GameLoop.Frame(Step);

    [Benchmark]
    public void FrameWithShot()
    {
        range.Shoot();
        GameLoop.Frame(Step);
    }
}
