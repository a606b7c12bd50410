using BenchmarkDotNet.Attributes;
using Morvane.Engine;

namespace Morvane.Benchmarks;

/// <summary>The animation's share of a frame in a full battle: 30 zombies, 20 bones of each asked for, half of them fading.</summary>
[MemoryDiagnoser]
public class AnimationBenchmarks
{
    const int Zombies = 30;

    readonly List<Figure> figures = [];

    [Params(1, 2)]
    public int ClipsBlended { get; set; }

    [GlobalSetup]
    public void Fill()
    {
        for (int i = 0; i < Zombies; i++)
        {
            var figure = new SceneObject("Zombie").AddComponent<Figure>();
            figure.Model = "Zombies/policeman";
            foreach (string bone in figure.File.Skeleton.Names.Take(20))
                figure.Bone(bone);
            var player = figure.AddComponent<ClipPlayer>();
            foreach (string clip in new[] { "Move.MoveRun1", "Normal.Idle" }.Take(ClipsBlended))
            {
                player.Add(Resources.Clip("Zombies/Animation/Walk/" + clip)!).Wrap = WrapMode.Loop;
                player.Blend(clip, 1, 0);
            }
            figures.Add(figure);
        }
    }

    /// <summary>Clips moved on and mixed, bones placed: what also a run without window does.</summary>
    [Benchmark]
    public void Animate() => GameLoop.Frame(1 / 60f);

    /// <summary>The same, and the rows of all joints for the graphics card.</summary>
    [Benchmark]
    public int AnimateForDrawing()
    {
        GameLoop.Frame(1 / 60f);
        int rows = 0;
        foreach (var figure in figures)
            rows += figure.BoneRows.Length;
        return rows;
    }
}
