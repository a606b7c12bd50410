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

    public static TheoryData<Action<Camera>> Kinds => new()
    {
        _ => { },
        camera => camera.FieldOfView = 24,
        camera => camera.Orthographic = true,
        camera => camera.Area = new Vector4(0.5f, 0.25f, 0.25f, 0.5f),
        camera => camera.Target = new CameraPicture(300, 200),
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_point_of_the_world_comes_back_from_the_screen(Action<Camera> kind)
    {
        var camera = Make(kind);
        var point = camera.Transform.ToWorld(new Vector3(0.7f, -0.4f, 6));
        var onScreen = camera.WorldToScreen(point);

        Assert.Equal(6, onScreen.Z, 3);
        Assert.True(Vector3.Distance(point, camera.ScreenToWorld(onScreen)) < 1e-3f);
        var (from, direction) = camera.ScreenToRay(new Vector2(onScreen.X, onScreen.Y));
        Assert.True(Vector3.Cross(point - from, direction).Length() < 1e-3f);
    }

    [Fact]
    public void Right_is_right_up_is_up_and_what_is_behind_has_no_depth()
    {
        var camera = Make();
        var middle = camera.WorldToScreen(camera.Transform.ToWorld(new Vector3(0, 0, 5)));
        var aside = camera.WorldToScreen(camera.Transform.ToWorld(new Vector3(1, 1, 5)));

        Assert.Equal(new Vector2(640, 360), new Vector2(middle.X, middle.Y), (a, b) => Vector2.Distance(a, b) < 0.01f);
        Assert.True(aside.X > middle.X && aside.Y > middle.Y);
        Assert.True(camera.WorldToViewport(camera.Transform.ToWorld(new Vector3(0, 0, -5))).Z < 0);
    }

    [Fact]
    public void Cameras_come_by_depth_and_the_tagged_one_is_the_main_one()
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
