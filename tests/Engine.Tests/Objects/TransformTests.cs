using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests.Objects;

public class TransformTests : EngineTest
{
    static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 1e-3f) =>
        Assert.True(Vector3.Distance(expected, actual) < tolerance, $"{actual} is not {expected}");

    [Theory]
    [InlineData(10, 20, 30)]
    [InlineData(350, 200, 0)]
    [InlineData(90, 45, 0)]
    [InlineData(270, 300, 0)]
    public void Euler_angles_are_returned_between_0_and_360(float x, float y, float z)
    {
        var transform = new SceneObject("Thing").Transform;
        transform.EulerAngles = new Vector3(x, y, z);
        AssertNear(new Vector3(x, y, z), transform.EulerAngles, 0.1f);
    }

    [Fact]
    public void Positive_yaw_turns_right_and_positive_pitch_looks_down()
    {
        var camera = new SceneObject("Camera").Transform;
        camera.EulerAngles = new Vector3(0, 90, 0);
        AssertNear(Vector3.UnitX, camera.Forward);
        camera.EulerAngles = new Vector3(45, 0, 0);
        Assert.True(camera.Forward.Y < -0.7f);
        camera.Forward = new Vector3(1, 0, 1);
        AssertNear(new Vector3(0, 45, 0), camera.EulerAngles, 0.01f);
    }

    [Fact]
    public void A_new_child_starts_at_the_pose_of_its_parent()
    {
        var parent = new SceneObject("Parent").Transform;
        (parent.Position, parent.EulerAngles) = (new(5, 0, 1), new(0, 90, 0));
        var child = new SceneObject("Child", parent).Transform;
        AssertNear(new(5, 0, 1), child.Position);
        AssertNear(Vector3.UnitX, child.Forward);
    }

    [Fact]
    public void Setting_a_parent_keeps_the_world_pose_or_the_local_pose()
    {
        var parent = new SceneObject("Parent").Transform;
        (parent.Position, parent.EulerAngles, parent.LocalScale) = (new(5, 0, 1), new(0, 90, 0), new(2));
        var child = new SceneObject("Child").Transform;
        child.Position = new Vector3(1, 2, 3);
        child.SetParent(parent);
        AssertNear(new Vector3(1, 2, 3), child.Position);
        AssertNear(Vector3.One, child.LossyScale);
        child.LocalPosition = Vector3.UnitZ;
        AssertNear(new Vector3(7, 0, 1), child.Position);
        child.SetParent(null, keepWorld: false);
        AssertNear(Vector3.UnitZ, child.Position);
        Assert.Throws<InvalidOperationException>(() => parent.SetParent(parent));
    }

    [Fact]
    public void Paths_find_inactive_children_but_only_active_root_objects()
    {
        var top = new SceneObject("System");
        var pool = new SceneObject("Pool", top.Transform, active: false);
        Assert.Same(pool.Transform, top.Transform.Find("Pool"));
        Assert.Null(SceneObject.Find("System/Pool"));
        pool.SetActive(true);
        Assert.Same(pool, SceneObject.Find("System/Pool"));
    }

    [Fact]
    public void A_child_that_never_moved_has_the_position_and_scale_of_its_parent()
    {
        var parent = new SceneObject("Parent").Transform;
        (parent.Position, parent.LocalScale) = (new(5, 0, 1), new(2));
        var child = new SceneObject("Child", parent).Transform;
        AssertNear(new Vector3(5, 0, 1), child.Position);
        AssertNear(new Vector3(2), child.LossyScale);
    }
}
