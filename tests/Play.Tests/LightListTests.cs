using System.Numerics;
using Morvane.Engine;
using Morvane.Engine.Desktop.Painting;
using Xunit;

namespace Morvane.Play.Tests;

public class LightListTests
{
    /// <summary>
    /// At low quality a figure is lit by only one light. If that were the muzzle flash, the gun would turn black
    /// whenever it fires.
    /// </summary>
    [Theory]
    [InlineData(0.55f, true)]
    [InlineData(-0.55f, false)]
    public void The_muzzle_flash_lights_the_gun_only_from_the_visible_side(float distanceAhead, bool isFromAbove)
    {
        Vector3 camera = Vector3.Zero, gun = new(0.2f, -0.2f, 0.4f);
        var lights = new LightList();
        SceneObject ceilingLight = CreateLight(new Vector3(-0.35f, 0.45f, 0), 2.4f), flash = CreateLight(gun + new Vector3(-0.05f, 0, distanceAhead), 16);
        lights.Collect(null);
        Assert.Equal(isFromAbove, lights.FindStrongest(gun, camera).Towards.Y > 0.3f);
        ceilingLight.DestroyNow();
        flash.DestroyNow();
    }

    static SceneObject CreateLight(Vector3 position, float intensity)
    {
        var sceneObject = new SceneObject("Lamp");
        sceneObject.Transform.Position = position;
        var light = sceneObject.AddComponent<PointLight>();
        (light.Intensity, light.Range) = (intensity, 1.6f);
        return sceneObject;
    }
}
