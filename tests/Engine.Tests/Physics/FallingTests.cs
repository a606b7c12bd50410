using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests;

public class FallingTests : EngineTest
{
    static SceneObject AddGround()
    {
        var ground = new SceneObject("ground").AddComponent<BoxCollider>();
        (ground.Size, ground.Center) = (new Vector3(50, 1, 50), new Vector3(0, -0.5f, 0));
        return ground.SceneObject;
    }

    static RigidBody AddCrate(Vector3 at)
    {
        var crate = new SceneObject("crate");
        crate.Transform.Position = at;
        crate.AddComponent<BoxCollider>();
        return crate.AddComponent<RigidBody>();
    }

    [Fact]
    public void A_body_falls_at_the_right_speed_and_comes_to_rest_on_the_ground()
    {
        AddGround();
        var crate = AddCrate(new Vector3(0, 5.4f, 0));
        AdvanceFrames(50);
        Assert.Equal(-9.8f, crate.Velocity.Y, 0.3f);
        Assert.Equal(5.4f - 4.9f, crate.Position.Y, 0.2f);
        AdvanceFrames(100);
        Assert.Equal(0.5f, crate.Position.Y, 0.02f);
        Assert.Equal(0, crate.Velocity.Length(), 0.05f);
    }

    [Fact]
    public void A_force_lasts_one_step_and_rotates_the_body_if_it_is_off_centre()
    {
        var crate = AddCrate(default);
        (crate.UsesGravity, crate.Mass) = (false, 2);
        crate.AddForce(new Vector3(300, 0, 0));
        AdvanceFrames(3);
        Assert.Equal(3, crate.Velocity.X, 0.01f);
        Assert.Equal(0, crate.AngularVelocity.Length(), 0.01f);
        crate.AddForce(new Vector3(-300, 0, 0), crate.Position + Vector3.UnitY / 2);
        AdvanceFrames();
        Assert.Equal(0, crate.Velocity.X, 0.01f);
        Assert.True(crate.AngularVelocity.Z > 1, $"{crate.AngularVelocity}");   // the top turns to the left

        crate.FreezesRotation = true;
        AdvanceFrames(2);
        Assert.Equal(0, crate.AngularVelocity.Length(), 0.01f);
        crate.AddExplosion(100, crate.Position - Vector3.UnitX, 2);
        AdvanceFrames();
        Assert.Equal(0.5f, crate.Velocity.X, 0.01f);
    }

    [Fact]
    public void A_kinematic_body_ignores_forces_until_it_is_released()
    {
        var board = AddCrate(new Vector3(0, 3, 0));
        board.IsKinematic = true;
        board.AddForce(new Vector3(0, 1000, 0));
        AdvanceFrames(20);
        Assert.Equal(new Vector3(0, 3, 0), board.Transform.Position);
        board.IsKinematic = false;
        board.AddForce(new Vector3(0, 100, 0));
        AdvanceFrames(2);
        Assert.InRange(board.Velocity.Y, 1.5f, 1.9f);
    }

    [Fact]
    public void A_pooled_body_starts_at_rest()
    {
        var crate = AddCrate(new Vector3(0, 50, 0));
        crate.AngularVelocity = Vector3.One;
        AdvanceFrames(30);
        crate.SceneObject.SetActive(false);
        crate.Transform.SetPose(new Vector3(5, 5, 5), Quaternion.Identity);
        crate.SceneObject.SetActive(true);
        Assert.Equal((Vector3.Zero, Vector3.Zero), (crate.Velocity, crate.AngularVelocity));
        AdvanceFrames();
        Assert.Equal(5, crate.Position.Y, 0.01f);
    }

    [Fact]
    public void A_resting_body_falls_when_its_ground_is_removed()
    {
        var ground = AddGround();
        var crate = AddCrate(new Vector3(0, 0.5f, 0));
        AdvanceFrames(150);
        Assert.False(crate.IsAwake);
        ground.GetComponent<BoxCollider>()!.Enabled = false;
        AdvanceFrames(50);
        Assert.True(crate.Position.Y < -3, $"{crate.Position}");
    }

    [Fact]
    public void Invalid_forces_are_logged_and_bodies_that_fall_out_of_the_world_are_stopped()
    {
        var crate = AddCrate(new Vector3(0, 50, 0));
        crate.AddForce(Vector3.Normalize(Vector3.Zero) * 3000);
        Assert.Contains("crate", Assert.Single(Log.Errors));
        crate.Velocity = new Vector3(0, -500, 0);
        AdvanceFrames(200);
        Assert.InRange(crate.Position.Y, -1100, -1000);
        Assert.False(crate.IsAwake);
    }

    [Fact]
    public void Flat_massless_and_misplaced_bodies_do_no_harm()
    {
        AddGround();
        var board = AddCrate(new Vector3(0, 1, 0));
        board.Mass = 0;
        board.GetComponent<BoxCollider>()!.Size = new Vector3(1, 0, 1);
        var nowhere = AddCrate(new Vector3(float.NaN));
        var ball = new SceneObject("point").AddComponent<SphereCollider>();
        (ball.Radius, ball.Transform.Position) = (0, new Vector3(5, 1, 0));
        var point = ball.AddComponent<RigidBody>();
        AdvanceFrames(100);
        Assert.InRange(board.Position.Y, -0.01f, 0.05f);
        Assert.InRange(point.Position.Y, -0.05f, 0.05f);
        Assert.False(nowhere.IsAwake);
    }

    [Fact]
    public void A_body_is_interpolated_between_two_physics_steps()
    {
        var crate = AddCrate(default);
        (crate.UsesGravity, crate.Velocity) = (false, new Vector3(5, 0, 0));
        AdvanceFrames(10);
        Clock.Scale = 0.1f;                         // ten frames per step
        float before = crate.Transform.Position.X;
        for (int frame = 0; frame < 35; frame++)
        {
            AdvanceFrames();
            Assert.Equal(before + 0.01f, crate.Transform.Position.X, 0.001f);
            before = crate.Transform.Position.X;
        }
    }

    /// <summary>A rod hangs from a fixed joint and is pushed forwards or backwards with maximum force.</summary>
    [Theory]
    [InlineData(0, 0, -80, 0, -1, 0)]               // a knee: it does not bend forwards, but backwards
    [InlineData(0, 0, -80, 0, 1, 80)]
    [InlineData(30, 0, -20, 70, -1, -70)]           // a hip: it swings high forwards
    [InlineData(30, 0, -20, 70, 1, 20)]
    public void A_joint_rotates_only_up_to_its_limits(float swing, float crossSwing, float low, float high, int forceDirection, float farthest)
    {
        var limb = new SceneObject("limb").AddComponent<CapsuleCollider>();
        (limb.Center, limb.Height, limb.Radius) = (new(0, -0.4f, 0), 0.8f, 0.05f);
        var body = limb.AddComponent<RigidBody>();
        var joint = limb.AddComponent<CharacterJoint>();
        (joint.Axis, joint.SwingAxis) = (Vector3.UnitX, Vector3.UnitZ);
        (joint.LowTwist, joint.HighTwist, joint.Swing, joint.CrossSwing) = (low, high, swing, crossSwing);
        body.UsesGravity = false;
        float min = 0, max = 0;
        for (int frame = 0; frame < 100; frame++)
        {
            body.AddForce(new Vector3(0, 0, -forceDirection * 5), body.Transform.ToWorld(new(0, -0.8f, 0)));
            AdvanceFrames();
            float pitch = Angles.Difference(0, body.Rotation.X == 0 ? 0 : Angles.ToEuler(body.Rotation).X);
            (min, max) = (MathF.Min(min, pitch), MathF.Max(max, pitch));
        }
        Assert.Equal(farthest, farthest < 0 ? min : max, 5f);
        Assert.True(body.Position.Length() < 0.02f, $"{body.Position}");
    }
}
