using System.Numerics;
using Morvane.Engine;
using Morvane.Engine.Desktop.Painting;
using Xunit;

namespace Morvane.Play.Tests;

public class LampListTests
{
    /// <summary>
    /// At low quality a figure is lit by only one light. If that were the muzzle flash, the gun would turn black
    /// whenever it fires.
    /// </summary>
    [Theory]
    [InlineData(0.55f, true)]
    [InlineData(-0.55f, false)]
    public void The_muzzle_flash_lights_the_gun_only_from_the_visible_side(float ahead, bool isFromAbove)
    {
        Vector3 eye = Vector3.Zero, gun = new(0.2f, -0.2f, 0.4f);
        var lamps = new LampList();
        SceneObject above = Lamp(new Vector3(-0.35f, 0.45f, 0), 2.4f), flash = Lamp(gun + new Vector3(-0.05f, 0, ahead), 16);
        lamps.Collect(null);
        Assert.Equal(isFromAbove, lamps.StrongestAt(gun, eye).Towards.Y > 0.3f);
        above.DestroyNow();
        flash.DestroyNow();
    }

    static SceneObject Lamp(Vector3 place, float intensity)
    {
        var made = new SceneObject("Lamp");
        made.Transform.Position = place;
        var light = made.AddComponent<PointLight>();
        (light.Intensity, light.Range) = (intensity, 1.6f);
        return made;
    }
}
