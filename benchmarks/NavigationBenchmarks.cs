using System.Numerics;
using BenchmarkDotNet.Attributes;
using Morvane.Engine;

namespace Morvane.Benchmarks;

/// <summary>Measures pathfinding in the court of the hospital.</summary>
[MemoryDiagnoser]
public class NavigationBenchmarks
{
    readonly List<NavigationAgent> agents = [];
    NavigationGrid grid = null!;

    [Params(20, 40)]
    public int Agents { get; set; }

    [GlobalSetup]
    public void BuildScene()
    {
        grid = HospitalCourt.Build();
        for (int i = 0; i < Agents; i++)
        {
            var agent = new SceneObject("Agent").AddComponent<NavigationAgent>();
            agent.Transform.Position = new Vector3(i % 8 - 4, 0, 2 + i / 8);
            agent.Radius = 0.3f;
            agents.Add(agent);
        }
    }

    [Benchmark]
    public void MeasureScene() => grid.Measure();

    /// <summary>From the player to the far street.</summary>
    [Benchmark]
    public int FindPath()
    {
        agents[0].Transform.Position = Vector3.Zero;
        agents[0].Destination = new Vector3(27, 0, 24);
        return agents[0].Corners.Count;
    }

    /// <summary>Agents keep crossing each other's paths.</summary>
    [Benchmark]
    public void Walk()
    {
        for (int i = 0; i < agents.Count; i++)
            if (!agents[i].HasPath)
                agents[i].Destination = new Vector3(-agents[i].Position.X + 0.5f, 0, 12 - agents[i].Position.Z);
        GameLoop.Frame(Clock.FixedStep);
    }
}
