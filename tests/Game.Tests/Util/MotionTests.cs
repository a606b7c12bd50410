using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Util;

/// <summary>Tests the components that make objects of a scene rotate, float, glow and burn.</summary>
public class MotionTests : Fresh
{
    readonly SceneObject thing = new("Thing");

    [Fact]
    public void Objects_rotate_float_and_follow()
    {
        var other = new SceneObject("Other");
        (thing.Transform.Position, other.Transform.Position) = (new(1, 2, 3), new(7, 8, 9));
        var (turn, rise) = (thing.AddComponent<RotationController>(), thing.AddComponent<YAnimator>());
        (turn.speedX, turn.speedY, turn.speedZ) = (0, 90, 0);
        (rise.yOffset, rise.speed) = (0.5f, MathF.PI / 2);
        Pass(1);
        Assert.Equal(90, thing.Transform.EulerAngles.Y, 0.1f);
        Assert.Equal(new Vector3(1, 2.5f, 3), thing.Transform.Position);
        rise.Enabled = false;
        thing.AddComponent<FollowTarget>().Target = other.Transform;
        Pass(0.04f);
        Assert.Equal(other.Transform.Position, thing.Transform.Position);
    }

    [Theory]
    [InlineData(0, 330), InlineData(0.9, 30)]
    public void Objects_rotate_in_random_directions(double draw, float degrees)
    {
        RandomSource.Engine.Script(draw);
        thing.AddComponent<MyRotation>().rot = new(0, 30, 0);
        Pass(1);
        Assert.Equal(degrees, thing.Transform.EulerAngles.Y, 0.1f);
    }

    [Fact]
    public void A_lamp_follows_its_intensity_curve_after_its_delay()
    {
        var (lamp, burning) = (thing.AddComponent<PointLight>(), thing.AddComponent<SC_EF_LightAnim_01>());
        (burning.LightAnimCurve, burning.DelayLight) = (new(new(0, 10), new(4, 50)), 2);
        Pass(2);
        Assert.Equal(1, lamp.Intensity);
        Pass(0.5f);
        Assert.InRange(lamp.Intensity, 30, 36);
    }

    [Theory]
    [InlineData(1, 5, -90), InlineData(3, 7, 90), InlineData(4, 1, 12)]
    public void A_hit_effect_is_placed_according_to_its_number(int number, float x, float turn)
    {
        var trace = thing.AddComponent<Effect>();
        (trace.StartTurn, thing.Transform.LocalPosition) = (12, Vector3.UnitX);
        var blow = new SceneObject("Blow").AddComponent<SEF_PlayerBehit_01>();
        (blow.MainPar, blow.pos2, blow.pos4) = (trace, new(5, 0, 0), new(7, 0, 0));
        blow.Play(number);
        Assert.Equal((x, turn, 1.2f), (thing.Transform.LocalPosition.X, trace.StartTurn, trace.SizeFactor));
    }

    [Fact]
    public void Dots_come_and_go_behind_a_text()
    {
        var label = thing.AddComponent<Label>();
        label.Text = "Wait";
        thing.AddComponent<TextAnim>();
        var seen = new List<string>();
        for (int step = 0; step < 50; step++)
        {
            Pass(0.02f);
            seen.Add(label.Text);
        }
        Assert.Equal(["Wait .", "Wait ..", "Wait ...", "Wait ....", "Wait ."], seen.Chunk(10).Select(static ten => Assert.Single(ten.Distinct())));
    }

    [Fact]
    public void A_flipping_label_ends_upright_with_its_newest_text()
    {
        var label = thing.AddComponent<Label>();
        var flip = thing.AddComponent<TextChangeEffect>();
        (label.Text, flip.targetOB) = ("1", thing);
        flip.text = "2";
        Pass(0.06f);
        Assert.Equal("1", label.Text);
        Assert.NotEqual(Quaternion.Identity, thing.Transform.LocalRotation);
        flip.text = "3";
        Pass(0.3f);
        Assert.Equal(("3", Quaternion.Identity), (label.Text, thing.Transform.LocalRotation));
        flip.text = "4";
        Pass(0.04f);
        flip.text = "3";
        Pass(0.3f);
        Assert.Equal(("3", Quaternion.Identity), (label.Text, thing.Transform.LocalRotation));
        (flip.myType, flip.text) = (TextChangeEffectType.NONE, "5");
        Assert.Equal("5", label.Text);
    }
}
