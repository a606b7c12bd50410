using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests.Picture;

public class CameraTests : Fresh
{
    static Camera Make(Action<Camera>? set = null)
    {
        var camera = new SceneObject("Eye").AddComponent<Camera>();
        camera.Transform.SetPose(new Vector3(1, 2, -3), Angles.ToRotation(new Vector3(20, 130, 0)));
        set?.Invoke(camera);
        return camera;
    }

    public static TheoryData<Action<Camera>, Vector2> Kinds => new()
    {
        { camera => camera.Orthographic = true, new(640, 360) },
        { camera => camera.Area = new Vector4(0.5f, 0.25f, 0.25f, 0.5f), new(800, 360) },
        { camera => camera.Target = new CameraPicture(300, 200), new(150, 100) },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_point_straight_ahead_is_in_the_centre_of_the_viewport(Action<Camera> kind, Vector2 middle)
    {
        var camera = Make(kind);
        var place = camera.WorldToScreen(camera.Transform.ToWorld(new Vector3(0, 0, 6)));
        Assert.Equal(new Vector3(middle, 6), place, (a, b) => Vector3.Distance(a, b) < 0.01f);
    }

    [Fact]
    public void Screen_axes_point_right_and_up_and_points_behind_have_negative_depth()
    {
        var camera = Make();
        var middle = camera.WorldToScreen(camera.Transform.ToWorld(new Vector3(0, 0, 5)));
        var aside = camera.WorldToScreen(camera.Transform.ToWorld(new Vector3(1, 1, 5)));

        Assert.Equal(new Vector2(640, 360), new Vector2(middle.X, middle.Y), (a, b) => Vector2.Distance(a, b) < 0.01f);
        Assert.True(aside.X > middle.X && aside.Y > middle.Y);
        Assert.True(camera.WorldToViewport(camera.Transform.ToWorld(new Vector3(0, 0, -5))).Z < 0);
    }

    [Fact]
    public void Cameras_are_sorted_by_depth_and_the_tagged_one_is_the_main_camera()
    {
        var late = Make(camera => camera.Depth = 2);
        var early = Make(camera => camera.Depth = -1);
        Assert.Equal([early, late], [Camera.Active[0], Camera.Active[1]]);
        Assert.Equal(early, Camera.Main);

        late.SceneObject.Tag = Camera.MainTag;
        Assert.Equal(late, Camera.Main);
        late.SceneObject.SetActive(false);
        Assert.Equal(early, Camera.Main);
    }
}
