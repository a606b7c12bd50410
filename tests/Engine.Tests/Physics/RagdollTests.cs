using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests;

public class RagdollTests : EngineTest
{
    static Ragdoll AddZombie()
    {
        var ground = new SceneObject("ground").AddComponent<BoxCollider>();
        (ground.Size, ground.Center) = (new Vector3(50, 1, 50), new Vector3(0, -0.5f, 0));
        var zombie = new SceneObject("zombie");
        zombie.AddComponent<Figure>().Model = "Zombies/common_plaid";
        var walk = Resources.Clip("Zombies/Animation/Walk/Move.MoveWalk1")!;
        var clips = zombie.AddComponent<ClipPlayer>();
        clips.Add(walk);
        clips.Play(walk.Name);
        AdvanceFrames(20);
        return zombie.AddComponent<Ragdoll>();
    }

    static string SimulateFall()
    {
        var ragdoll = AddZombie();
        ragdoll.Fall(new Vector3(0, 0, 1));
        ragdoll.Bodies[0].AddForce(new Vector3(300, 0, -2000), new Vector3(0, 1.4f, 0));
        AdvanceFrames(100);
        return string.Join("\n", ragdoll.Bodies.Select(body => $"{body.Position:R} {body.Rotation:R}"));
    }

    [Fact]
    public void Ragdolls_are_deterministic()
    {
        string first = SimulateFall();
        PerRun.StartNew();
        Clock.StartAt(new DateTime(2026, 1, 1));
        Assert.Equal(first, SimulateFall());
    }

    [Fact]
    public void A_ragdoll_starts_in_the_current_pose_stays_connected_and_comes_to_rest()
    {
        var ragdoll = AddZombie();
        var figure = ragdoll.GetComponent<Figure>()!;
        var knee = figure.GetBone("Bip001 L Calf")!;
        var (before, shin) = (knee.Position, knee.LocalPosition);
        ragdoll.Fall();
        AdvanceFrames();
        Assert.True(Vector3.Distance(before, knee.Position) < 0.02f);
        for (int frame = 0; frame < 400; frame++)
        {
            AdvanceFrames();
            Assert.True(Vector3.Distance(shin, knee.LocalPosition) < 0.05f, $"the knee is off its joint by {Vector3.Distance(shin, knee.LocalPosition)}");
            Assert.True(figure.GetBone("Bip001")!.Position.Y > 0.05f);
        }
        Assert.True(ragdoll.IsLying);
        Assert.True(ragdoll.Bodies[1].Position.Y < 0.4f);

        ragdoll.GetUp();                            // a pool does this before the next spawn
        AdvanceFrames(2);
        Assert.Empty(ragdoll.Bodies);
        Assert.Empty(ragdoll.GetComponentsInChildren<Collider>());
        Assert.True(figure.GetBone("Bip001")!.Position.Y > 0.8f);
        AssertNoFaults(Log.Errors);
    }
}
