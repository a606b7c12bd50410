using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>Tests how cut scenes move objects of the scene.</summary>
public class CutSceneObjectTests : IsolatedTest
{
    [Fact]
    public void A_door_is_closed_again_when_its_cut_scene_is_skipped()
    {
        var door = new SceneObject("Door");
        var action = new SceneObject("Action").AddComponent<CutSceneObjActionRotate>();
        (action.Obj, action.to) = (door, new Vector3(0, 80, 0));
        action.Action();
        RunUntil(() => door.Transform.LocalEulerAngles.Y > 20);

        action.Done();
        GameLoop.Frame(0.02f);

        Assert.Equal(Quaternion.Identity, door.Transform.LocalRotation);
    }
}
