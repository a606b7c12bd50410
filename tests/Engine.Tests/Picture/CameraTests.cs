using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests.Picture;

public class CameraTests : EngineTest
{
    static Camera CreateCamera(Action<Camera>? configure = null)
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Transform.SetPose(new Vector3(1, 2, -3), Angles.ToRotation(new Vector3(20, 130, 0)));
        configure?.Invoke(camera);
        return camera;
    }

    public static TheoryData<Action<Camera>, Vector2> Kinds => new()
    {
        { camera => camera.Orthographic = true, new(640, 360) },
        { camera => camera.Area = new Vector4(0.5f, 0.25f, 0.25f, 0.5f), new(800, 360) },
        { camera => camera.Target = new RenderTexture(300, 200), new(150, 100) },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_point_straight_ahead_is_in_the_centre_of_the_viewport(Action<Camera> kind, Vector2 center)
    {
        var camera = CreateCamera(kind);
        var position = camera.WorldToScreen(camera.Transform.ToWorld(new Vector3(0, 0, 6)));
        Assert.Equal(new Vector3(center, 6), position, (a, b) => Vector3.Distance(a, b) < 0.01f);
    }

    [Fact]
    public void Screen_axes_point_right_and_up_and_points_behind_have_negative_depth()
    {
        var camera = CreateCamera();
        var center = camera.WorldToScreen(camera.Transform.ToWorld(new Vector3(0, 0, 5)));
        var aside = camera.WorldToScreen(camera.Transform.ToWorld(new Vector3(1, 1, 5)));

        Assert.Equal(new Vector2(640, 360), new Vector2(center.X, center.Y), (a, b) => Vector2.Distance(a, b) < 0.01f);
        Assert.True(aside.X > center.X && aside.Y > center.Y);
        Assert.True(camera.WorldToViewport(camera.Transform.ToWorld(new Vector3(0, 0, -5))).Z < 0);
    }

    [Fact]
    public void Cameras_are_sorted_by_depth_and_the_tagged_one_is_the_main_camera()
    {
        var late = CreateCamera(camera => camera.Depth = 2);
        var early = CreateCamera(camera => camera.Depth = -1);
        Assert.Equal([early, late], [Camera.Active[0], Camera.Active[1]]);
        Assert.Equal(early, Camera.Main);

        late.SceneObject.Tag = Camera.MainTag;
        Assert.Equal(late, Camera.Main);
        late.SceneObject.SetActive(false);
        Assert.Equal(early, Camera.Main);
    }
}
