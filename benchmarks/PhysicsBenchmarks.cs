using System.Numerics;
using BenchmarkDotNet.Attributes;
using Morvane.Engine;

namespace Morvane.Benchmarks;

/// <summary>
/// Measures the physics of a battle on the bridge with 20 zombies, each with 16 hit boxes that
/// follow its bones and one trigger collider.
/// </summary>
[MemoryDiagnoser]
public class PhysicsBenchmarks
{
    const int Zombies = 20, HitBoxes = 16, ZombieLayer = 12;

    readonly List<Transform> zombies = [];
    readonly List<RayHit> hits = [];
    int counter;

    [GlobalSetup]
    public void BuildScene()
    {
        foreach (string node in new[] { "walk", "wall" })
        {
            var solid = new SceneObject(node).AddComponent<MeshCollider>();
            (solid.Model, solid.Node) = ("Places/bridge_solid", node);
        }
        for (int i = 0; i < Zombies; i++)
        {
            var figure = new SceneObject("Zombie").AddComponent<Figure>();
            figure.Model = "Zombies/policeman";
            figure.Transform.Position = new Vector3(i % 5 - 2, 0, 4 + i);
            figure.AddComponent<BoxCollider>().IsTrigger = true;
            figure.AddComponent<RigidBody>().IsKinematic = true;
            figure.AddComponent<Listener>();
            foreach (string bone in figure.File.Skeleton.Names.Skip(3).Take(HitBoxes))
            {
                var hitBox = figure.GetBone(bone)!.SceneObject.AddComponent<CapsuleCollider>();
                (hitBox.Radius, hitBox.Height, hitBox.IsTrigger) = (0.1f, 0.3f, true);
                hitBox.SceneObject.Layer = ZombieLayer;
            }
            zombies.Add(figure.Transform);
        }
        GameLoop.Frame(0.02f);
    }

    /// <summary>Everything has moved since the last shot.</summary>
    [Benchmark]
    public int ShotAtMovingZombies()
    {
        Walk();
        return Shoot();
    }

    /// <summary>Another pellet in the same frame.</summary>
    [Benchmark]
    public int Shoot()
    {
        Physics.SphereCastAll(new Vector3(0, 1.7f, 0), 0, new Vector3(0.02f * (counter++ % 10 - 5), -0.03f, 1), hits, 45);
        return hits.Count;
    }

    [Benchmark]
    public bool CastSphere() => Physics.SphereCast(new Vector3(0, 1.7f, 0), 0.5f, Vector3.UnitZ, out _, 45, 1 << ZombieLayer);

    /// <summary>A physics step in which all zombies have moved, including the search for contacts.</summary>
    [Benchmark]
    public void Step()
    {
        Walk();
        GameLoop.Frame(Clock.FixedStep);
    }

    void Walk()
    {
        float step = counter++ % 2 == 0 ? 0.02f : -0.02f;
        foreach (var zombie in zombies)
            zombie.Position += new Vector3(0, 0, step);
    }

    /// <summary>Makes the search for contacts necessary, which is skipped if no component has a callback for them.</summary>
    sealed class Listener : Component
    {
        protected internal override void OnTriggerEntered(Collider other) { }
    }
}
