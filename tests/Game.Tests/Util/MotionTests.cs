using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Util;

/// <summary>Tests the components that make objects of a scene rotate, float, glow and burn.</summary>
public class MotionTests : IsolatedTest
{
    readonly SceneObject sceneObject = new("Thing");

    [Fact]
    public void Objects_rotate_float_and_follow()
    {
        var other = new SceneObject("Other");
        (sceneObject.Transform.Position, other.Transform.Position) = (new(1, 2, 3), new(7, 8, 9));
        var (rotation, floating) = (sceneObject.AddComponent<RotationController>(), sceneObject.AddComponent<YAnimator>());
        (rotation.speedX, rotation.speedY, rotation.speedZ) = (0, 90, 0);
        (floating.yOffset, floating.speed) = (0.5f, MathF.PI / 2);
        RunFor(1);
        Assert.Equal(90, sceneObject.Transform.EulerAngles.Y, 0.1f);
        Assert.Equal(new Vector3(1, 2.5f, 3), sceneObject.Transform.Position);
        floating.Enabled = false;
        sceneObject.AddComponent<FollowTarget>().Target = other.Transform;
        RunFor(0.04f);
        Assert.Equal(other.Transform.Position, sceneObject.Transform.Position);
    }

    [Theory]
    [InlineData(0, 330), InlineData(0.9, 30)]
    public void Objects_rotate_in_random_directions(double draw, float degrees)
    {
        RandomSource.Engine.QueueValues(draw);
        sceneObject.AddComponent<MyRotation>().rot = new(0, 30, 0);
        RunFor(1);
        Assert.Equal(degrees, sceneObject.Transform.EulerAngles.Y, 0.1f);
    }

    [Fact]
    public void A_light_follows_its_intensity_curve_after_its_delay()
    {
        var (light, animation) = (sceneObject.AddComponent<PointLight>(), sceneObject.AddComponent<SC_EF_LightAnim_01>());
        (animation.LightAnimCurve, animation.DelayLight) = (new(new(0, 10), new(4, 50)), 2);
        RunFor(2);
        Assert.Equal(1, light.Intensity);
        RunFor(0.5f);
        Assert.InRange(light.Intensity, 30, 36);
    }

    [Theory]
    [InlineData(1, 5, -90), InlineData(3, 7, 90), InlineData(4, 1, 12)]
    public void A_hit_effect_is_placed_according_to_its_number(int number, float x, float angle)
    {
        var effect = sceneObject.AddComponent<Effect>();
        (effect.StartRotation, sceneObject.Transform.LocalPosition) = (12, Vector3.UnitX);
        var hitEffect = new SceneObject("Blow").AddComponent<SEF_PlayerBehit_01>();
        (hitEffect.MainPar, hitEffect.pos2, hitEffect.pos4) = (effect, new(5, 0, 0), new(7, 0, 0));
        hitEffect.Play(number);
        Assert.Equal((x, angle, 1.2f), (sceneObject.Transform.LocalPosition.X, effect.StartRotation, effect.SizeFactor));
    }

    [Fact]
    public void Dots_appear_and_disappear_after_a_text()
    {
        var label = sceneObject.AddComponent<Label>();
        label.Text = "Wait";
        sceneObject.AddComponent<TextAnim>();
        var texts = new List<string>();
        for (int step = 0; step < 50; step++)
        {
            RunFor(0.02f);
            texts.Add(label.Text);
        }
        Assert.Equal(["Wait .", "Wait ..", "Wait ...", "Wait ....", "Wait ."], texts.Chunk(10).Select(static ten => Assert.Single(ten.Distinct())));
    }

    [Fact]
    public void A_flipping_label_ends_upright_with_its_newest_text()
    {
        var label = sceneObject.AddComponent<Label>();
        var flip = sceneObject.AddComponent<TextChangeEffect>();
        (label.Text, flip.targetOB) = ("1", sceneObject);
        flip.text = "2";
        RunFor(0.06f);
        Assert.Equal("1", label.Text);
        Assert.NotEqual(Quaternion.Identity, sceneObject.Transform.LocalRotation);
        flip.text = "3";
        RunFor(0.3f);
        Assert.Equal(("3", Quaternion.Identity), (label.Text, sceneObject.Transform.LocalRotation));
        flip.text = "4";
        RunFor(0.04f);
        flip.text = "3";
        RunFor(0.3f);
        Assert.Equal(("3", Quaternion.Identity), (label.Text, sceneObject.Transform.LocalRotation));
        (flip.myType, flip.text) = (TextChangeEffectType.NONE, "5");
        Assert.Equal("5", label.Text);
    }
}
