using System.Numerics;
using BenchmarkDotNet.Attributes;
using Morvane.Engine;
using Morvane.Yard;
using QProject;

namespace Morvane.Benchmarks;

/// <summary>
/// Measures twenty zombies that walk about the court of the hospital, three of four with a hat or shield. A frame moves
/// them, positions their bones for the GPU and tests a shot against every hit box. It may take 2 ms.
/// </summary>
[MemoryDiagnoser]
public class ZombieBenchmarks
{
    static readonly (ZombieModel Kind, int Id)[] kinds =
        [(ZombieModel.Homeless, 1000), (ZombieModel.Machinist, 14001), (ZombieModel.Policeman, 17002), (ZombieModel.Policeman, 17003)];

    /// <summary>The zombies walk around these points, so that none ever blocks all others.</summary>
    static readonly Vector3[] corners = [new(-5, 0, 3), new(5, 0, 3), new(5, 0, 13), new(-5, 0, 13)];

    readonly List<ZombieWalk> zombies = [];
    readonly int[] routeIndices = new int[20];
    readonly List<Figure> figures = [];
    List<BulletHit> hits = [];
    int frame;

    [GlobalSetup]
    public void BuildScene()
    {
        new SceneObject("System").AddComponent<QSystem>().InitDataPlayerDefault();
        var walk = new SceneObject("walk").AddComponent<MeshCollider>();
        (walk.Model, walk.Node) = ("Places/hospital_solid", "walk");
        new SceneObject("Grid").AddComponent<NavigationGrid>().Ground = [walk];
        var yard = new ZombieYard(new Vector3(0, 1.7f, 500));                   // out of their reach
        for (int i = 0; i < 20; i++)
        {
            routeIndices[i] = i / 5;
            var start = Vector3.Lerp(corners[i / 5], corners[(i / 5 + 1) % 4], i % 5 * 0.2f);
            zombies.Add(yard.Spawn(kinds[i % 4].Kind, kinds[i % 4].Id, start, speed: 1.5f));
        }
        for (int i = 0; i < 300; i++)
            Frame();
        figures.AddRange(zombies.SelectMany(zombie => zombie.skinnedMesh).Select(body => body.GetComponent<Figure>()!));
    }

    [Benchmark]
    public int Frame()
    {
        for (int i = 0; i < zombies.Count; i++)
            if (zombies[i].navAgent is { } agent && (!agent.HasPath || Vector3.DistanceSquared(agent.Position, corners[(routeIndices[i] + 1) % 4]) < 1))
                agent.Destination = corners[(++routeIndices[i] + 1) % 4];
        GameLoop.Frame(1 / 60f);
        int rows = 0;
        foreach (var body in figures)
            rows += body.BoneRows.Length;
        var aim = new Vector3(MathF.Sin(frame++ * 0.1f) * 5, 1, 12);
        foreach (var zombie in zombies)
        {
            int passed = 0;
            hits.Clear();
            zombie.IsBulletHit(new Vector3(0, 1.7f, 0), aim, 0.1f, ref hits, 10, true, ref passed);
        }
        return rows;
    }
}
