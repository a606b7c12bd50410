using System.Numerics;
using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>
/// Nine zombies and their dog are shot on a bridge, and fall on the road, on each
/// other, and off the roofs and bonnets of cars.
/// </summary>
public sealed class Ragdolls : Exhibit
{
    const float ShotForce = 2100;

    static readonly Battle.Zombie[] zombies =
    [
        new("common_plaid", "Walk/Move.MoveWalk1", -1.5f, 4.4f),
        new("policeman", "Walk/Move.MoveWalk2", -1.2f, 5.3f, 0.3f),
        new("common_office", "Walk/Move.MoveRun1", 0.2f, 4.8f, 0.6f),
        new("common_heavy", "Walk/Move.MoveWalk3", 1.5f, 5.6f, 0.2f),
        new("machinist", "Walk/Move.MoveWalkFast1", 0.8f, 7.4f, 0.5f),
        new("common_office", "Walk/Normal.Idle", -5.9f, 7.9f) { Y = 1.42f },
        new("common_plaid", "Walk/Normal.Idle", -5.4f, 9.9f, 0.4f) { Y = 1 },
        new("policeman", "Walk/Normal.Idle", 5.4f, 10.8f, 0.2f) { Y = 1.42f },
        new("machinist", "Walk/Normal.Idle", 5.2f, 9.6f, 0.7f) { Y = 1 },
        new("dog", "Move", -2.6f, 7, 0.1f),
    ];

    readonly List<Ragdoll> ragdolls = [];

    public override int Frames => 240;

    protected override void Build()
    {
        var camera = Battle.Open("bridge");
        camera.Transform.EulerAngles = new Vector3(8, 0, 0);
        foreach (string node in new[] { "walk", "wall" })
        {
            var solid = new SceneObject(node).AddComponent<MeshCollider>();
            (solid.Model, solid.Node) = ("Places/bridge_solid", node);
        }
        foreach (var zombie in zombies)
            ragdolls.Add(Battle.Add(zombie, camera.Transform.Position).AddComponent<Ragdoll>());
        StartRoutine(Shoot());
    }

    public override void Check()
    {
        Expect(ragdolls.TrueForAll(ragdoll => ragdoll.Bodies.All(body => body.Velocity.Length() < 0.3f)));
        Expect(ragdolls.TrueForAll(ragdoll => ragdoll.Bodies[0].Position.Y is > 0 and < 1.8f));
        Expect(ragdolls.TrueForAll(ragdoll => Vector3.Distance(ragdoll.Bodies[0].Position, ragdoll.Transform.Position) < 4));
    }

    IEnumerator<Wait> Shoot()
    {
        foreach (var ragdoll in ragdolls)
        {
            yield return Wait.Seconds(0.05f);
            ragdoll.Fall(ragdoll.Transform.Forward * 0.7f);
            ragdoll.Bodies[0].AddForce(ragdoll.Transform.Forward * -ShotForce, ragdoll.Bodies[1].Position);
        }
    }
}
