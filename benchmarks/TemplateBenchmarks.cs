using BenchmarkDotNet.Attributes;
using Morvane.Engine;

namespace Morvane.Benchmarks;

/// <summary>
/// Measures instantiating templates: a whole screen at once, and small objects that are spawned many times per frame.
/// </summary>
[MemoryDiagnoser]
public class TemplateBenchmarks
{
    Template screen = null!, effect = null!;

    [GlobalSetup]
    public void Load()
    {
        screen = Resources.Template("Prefab/UI/Samples/Shop")!;
        effect = Resources.Template("Effects/EF_BeShoot_0001")!;
        screen.Create().DestroyNow();
        effect.Create().DestroyNow();
    }

    [Benchmark]
    public void Whole_screen() => screen.Create().DestroyNow();

    [Benchmark]
    public void Effect() => effect.Create().DestroyNow();

    [Benchmark]
    public void Copy_of_the_effect() => effect.Original.Copy().DestroyNow();
}
