using BenchmarkDotNet.Attributes;
using Morvane.Engine;

namespace Morvane.Benchmarks;

/// <summary>Measures how long it takes to read the files of a battle while it loads.</summary>
public class ModelBenchmarks
{
    [Params("Zombies/policeman", "Zombies/Animation/Walk", "Zombies/Animation/rocky", "Places/city_corner")]
    public string Model { get; set; } = "";

    [Benchmark]
    public ModelFile Read() => new(Resources.FindFile(Model, ".glb")!, CoordinateSystem.Of(Model));
}
