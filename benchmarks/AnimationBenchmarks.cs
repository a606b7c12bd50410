using BenchmarkDotNet.Attributes;
using Morvane.Engine;

namespace Morvane.Benchmarks;

/// <summary>
/// Measures the animation of a full battle per frame: 30 zombies that play one clip or
/// blend two, with 20 bones of each requested.
/// </summary>
[MemoryDiagnoser]
public class AnimationBenchmarks
{
    const int Zombies = 30;

    readonly List<Figure> figures = [];

    [Params(1, 2)]
    public int ClipsBlended { get; set; }

    [GlobalSetup]
    public void BuildScene()
    {
        for (int i = 0; i < Zombies; i++)
        {
            var figure = new SceneObject("Zombie").AddComponent<Figure>();
            figure.Model = "Zombies/policeman";
            foreach (string bone in figure.File.Skeleton.Names.Take(20))
                figure.GetBone(bone);                  // creates an object for the bone, as the game does for hit boxes
            var player = figure.AddComponent<ClipPlayer>();
            foreach (string clip in new[] { "Move.MoveRun1", "Normal.Idle" }.Take(ClipsBlended))
            {
                player.Add(Resources.Clip("Zombies/Animation/Walk/" + clip)!).Wrap = WrapMode.Loop;
                player.Blend(clip, 1, 0);
            }
            figures.Add(figure);
        }
    }

    /// <summary>Advances and blends the clips, and positions the bones. Runs without a window do this, too.</summary>
    [Benchmark]
    public void Animate() => GameLoop.Frame(1 / 60f);

    /// <summary>The same, and computes the matrix rows of all joints for the GPU.</summary>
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
