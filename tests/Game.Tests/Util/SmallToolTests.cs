using System.Numerics;
using GFramework;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Util;

public class SmallToolTests : IsolatedTest
{
    [Theory]
    [InlineData("https://pictures.example/a/12345_n.jpg?size=5", "12345"), InlineData("https://pictures.example/n.jpg", "")]
    [InlineData("12345_n.jpg", "unknown"), InlineData("", "unknown")]
    public void A_player_id_is_read_from_an_avatar_address(string address, string id) => Assert.Equal(id, QUtil.ParseUniqueIdFromAvatarUrlFB(address));

    [Fact]
    public void Image_addresses_contain_only_the_given_parameters()
    {
        Assert.Equal("/7/picture?g&redirect=false", QUtil.GetPictureURL("7"));
        Assert.Equal("/7/picture?g&width=64&height=32&type=square&redirect=false", QUtil.GetPictureURL("7", 64, 32, "square"));
        Assert.Equal("there",
            QUtil.DeserializePictureURLObject(new Dictionary<string, object?> { ["data"] = new Dictionary<string, object?> { ["url"] = "there" } }));
    }

    [Theory]
    [InlineData("M1911_Gold", "Guns_M1911_Tex00_Gold"), InlineData("AC12_Gold", "AS50_Diff_Gold Mat_EF_AC13_Gold")]
    [InlineData("M1911", null), InlineData("Spoon_Gold", null), InlineData("M1911_Gold_2", null)]
    public void Material_names_are_derived_from_a_skin_name(string skin, string? materials) =>
        Assert.Equal(materials?.Split(' '), QUtil.ConvertSkinNameToMaterialName(skin));

    [Theory]
    [InlineData(1, 0.1, 3), InlineData(1, 0.3, 2), InlineData(1, 0.6, 1)]
    [InlineData(3, 0.3, 3), InlineData(2, 0.6, 2), InlineData(2, 0.9, 1), InlineData(4, 0.1, 1)]
    public void Harder_battles_draw_faster_zombies(int difficulty, double draw, float speed)
    {
        var table = new ConfigParam();
        table.LoadFromString("paramId\tname\tvalue\n1\tfast\t3\n2\tnormal\t2\n3\tslow\t1\n4\t\t0.2\n5\t\t0.3\n7\t\t0.5\n8\t\t0.3\n");
        VelocityParam.LoadParam(table);
        QSystem.random.QueueValues(draw);
        Assert.Equal(speed, QUtil.GetMovingTimeZombie(difficulty));
    }

    [Fact]
    public void A_touch_prompt_runs_its_action_once_and_can_be_reused_by_it()
    {
        var prompt = Resources.Template("Prefab/UI/Parts/TouchPrompt")!.Create().GetComponent<QTouchAction>()!;
        GameLoop.Frame(0.1f);
        Assert.False(prompt.SceneObject.ActiveSelf);
        Assert.Same(prompt, QTouchAction.instance);

        var texts = new List<string>();
        prompt.Show("First", () => prompt.Show("Second", () => texts.Add(prompt.txt.Text)));
        prompt.OnTouch();
        Assert.True(prompt.SceneObject.ActiveInHierarchy);
        prompt.OnTouch();
        Assert.Equal(["Second"], texts);
        Assert.False(prompt.SceneObject.ActiveSelf);

        prompt.Show("Nothing to do", null);
        prompt.OnTouch();
        Assert.True(prompt.SceneObject.ActiveSelf);
    }

    [Fact]
    public void The_latest_log_entry_comes_first_and_warnings_are_omitted()
    {
        var box = new SceneObject("Logs").AddComponent<BoxLogs>();
        box.HandleLog("one", "here", LogType.Error);
        box.HandleLog("two", "there", LogType.Warning);
        box.HandleLog("three", "there", LogType.Log);
        Assert.Equal("--> three( there )\n--> one( here )\n", box.strConsoleLogs);
    }

    [Fact]
    public void A_child_takes_the_layer_of_its_parent_and_children_can_be_removed_by_name()
    {
        var (oldParent, parent) = (new SceneObject("Old"), new SceneObject("New") { Layer = 9 });
        var child = new SceneObject("Child", oldParent.Transform);
        new SceneObject("Grandchild", child.Transform);
        (oldParent.Transform.LocalPosition, child.Transform.LocalPosition) = (new(5, 0, 0), new(1, 0, 0));
        Utils.SetParent(parent, child, SetParentOptions.PreserveLocalTransform | SetParentOptions.SetParentLayer);
        Assert.Equal(new(1, 0, 0), child.Transform.Position);
        Assert.Equal(9, Utils.FindChildByName(parent, "Grandchild")!.Layer);
        Assert.Equal("/New/Child|Transform", Utils.GetObjectFullName(child.Transform));

        Utils.DestroyAllChildrenByName(parent, "Other");
        GameLoop.Frame(0.1f);
        Assert.Equal(1, parent.Transform.ChildCount);
        Utils.DestroyAllChildrenByName(parent, "Child");
        GameLoop.Frame(0.1f);
        Assert.Equal(0, parent.Transform.ChildCount);
    }

    /// <summary>The capsule of a head is almost a point, and zombies face the player who shoots at them.</summary>
    [Theory]
    [InlineData(6), InlineData(12), InlineData(200)]
    public void A_shot_through_a_point_hits_it(float length)
    {
        var (point, side) = (new Vector3(0, 0, length * 0.4f), new Vector3(5E-05f, 0, 0));
        Assert.InRange(MathfEx.SqrDistanceSegmentToSegment(Vector3.Zero, Vector3.UnitZ * length, point + side, point - side, out _, out _), 0, 1E-6f);
    }

    /// <summary>An arm that reaches for the player is parallel to the shot.</summary>
    [Fact]
    public void A_shot_along_a_limb_hits_its_near_end()
    {
        for (int degrees = 0; degrees < 360; degrees++)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
            var (origin, direction) = (new Vector3(3.3f, 1.6f, 7.1f), new Vector3(sin, -0.05f, cos));
            float distance = MathfEx.SqrDistanceSegmentToSegment(
                origin, origin + direction * 60, origin + direction * 9, origin + direction * 9.6f, out var closestPoint, out _);
            Assert.InRange(distance, 0, 1E-6f);
            Assert.InRange(Vector3.Distance(closestPoint, origin + direction * 9), 0, 0.001f);
        }
    }
}
