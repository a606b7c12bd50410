using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>Tests how cut scenes move objects of the scene.</summary>
public class CutSceneThingTests : Fresh
{
    [Fact]
    public void A_door_is_closed_again_when_its_cut_scene_is_skipped()
    {
        var door = new SceneObject("Door");
        var opens = new SceneObject("Opens").AddComponent<CutSceneObjActionRotate>();
        (opens.Obj, opens.to) = (door, new Vector3(0, 80, 0));
        opens.Action();
        Until(() => door.Transform.LocalEulerAngles.Y > 20);

        opens.Done();
        GameLoop.Frame(0.02f);

        Assert.Equal(Quaternion.Identity, door.Transform.LocalRotation);
    }
}
