using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests.Tweens;

public class TweenTests : EngineTest
{
    readonly SceneObject sceneObject;

    public TweenTests() => sceneObject = new SceneObject("Thing");

    [Fact]
    public void A_widget_tween_delays_moves_notifies_and_can_be_restarted()
    {
        var recorder = sceneObject.AddComponent<Widgets.MessageRecorder>();
        var tween = sceneObject.AddComponent<TweenPosition>();
        (tween.From, tween.To, tween.Duration, tween.Delay) = (Vector3.Zero, new Vector3(10, 0, 0), 0.2f, 0.1f);
        tween.Finish.Add(new MessageCall { Method = "OnClick" });
        int ends = 0;
        tween.Finished += () => ends++;

        AdvanceFrames(4);
        Assert.Equal(0, sceneObject.Transform.LocalPosition.X);
        AdvanceFrames(6);
        Assert.Equal(5, sceneObject.Transform.LocalPosition.X, 0.01f);
        AdvanceFrames(6);
        Assert.Equal(10, sceneObject.Transform.LocalPosition.X);
        Assert.False(tween.Enabled);
        Assert.Equal((1, 1), (ends, recorder.Received.Count));

        // If it is enabled without a reset, it finishes once more. Timeouts rely on that.
        tween.Enabled = true;
        AdvanceFrames();
        Assert.Equal(2, ends);

        tween.ResetToBeginning();
        tween.ClearFinishCallbacks();
        tween.PlayForward();
        AdvanceFrames(20);
        Assert.Equal((2, 2), (ends, recorder.Received.Count));
        tween.PlayBackward();
        AdvanceFrames(20);
        Assert.Equal(0, sceneObject.Transform.LocalPosition.X);
    }

    [Fact]
    public void A_ping_pong_tween_can_ignore_the_time_scale()
    {
        var tween = sceneObject.AddComponent<TweenScale>();
        (tween.From, tween.To, tween.Duration, tween.Style, tween.IgnoreTimeScale) =
            (Vector3.One, new Vector3(2), 0.2f, PlayStyle.PingPong, true);
        Clock.Scale = 0;
        AdvanceFrames(10);
        Assert.Equal(2, sceneObject.Transform.LocalScale.X, 0.01f);
        AdvanceFrames(10);
        Assert.Equal(1, sceneObject.Transform.LocalScale.X, 0.01f);
        Assert.True(tween.Enabled);
    }

    [Fact]
    public void Completing_a_tween_applies_its_last_value_and_killing_it_does_not()
    {
        var steps = new List<float>();
        int ends = 0;
        Tween Start() => Tween.Value(0, 10, 1, steps.Add).With(Ease.Linear).Then(() => ends++);

        var tween = Start();
        AdvanceFrames(25);
        Assert.Equal(5, steps[^1], 0.01f);
        tween.Complete();
        Assert.Equal((10, 1, false), (steps[^1], ends, tween.IsPlaying));

        tween = Start();
        tween.TimeScale = 2;
        AdvanceFrames(10);
        Assert.Equal(4, steps[^1], 0.01f);
        tween.Kill();
        AdvanceFrames(100);
        Assert.Equal(4, steps[^1], 0.01f);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_move_starts_from_the_position_after_the_delay_and_the_object_may_be_destroyed()
    {
        var tween = Tween.MoveLocal(sceneObject.Transform, new Vector3(10, 0, 0), 0.2f).After(0.1f).With(Ease.Linear);
        sceneObject.Transform.LocalPosition = new Vector3(6, 0, 0);
        AdvanceFrames(10);
        Assert.Equal(8, sceneObject.Transform.LocalPosition.X, 0.01f);
        Assert.True(Tween.IsTweening(sceneObject.Transform));
        sceneObject.DestroyNow();
        AdvanceFrames();
        Assert.False(tween.IsPlaying);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Eases_run_from_0_to_1_and_curves_pass_through_their_keys()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, Easing.Evaluate(ease, 0), 0.001f);
            Assert.Equal(1, Easing.Evaluate(ease, 1), 0.001f);
        }
        var curve = new Curve(new(0, 0), new(0.3f, 1), new(1, 0.5f));
        Assert.Equal([0, 1, 0.5f, 0.5f], new[] { -1, 0.3f, 1, 2 }.Select(curve.Evaluate));
        var late = new Curve(new(0, 0), new(0.5f, 0.01f), new(1, 1));
        for (float time = 0; time <= 1; time += 0.05f)
            Assert.All([curve, late], keys => Assert.InRange(keys.Evaluate(time), 0, 1));
    }

    [Fact]
    public void Texts_appear_letter_by_letter_and_numbers_count_up()
    {
        var label = sceneObject.AddComponent<Label>();
        label.Text = "[FF0000]Hello[-] you";
        var letters = sceneObject.AddComponent<TweenLetters>();
        letters.LettersPerSecond = 10;
        AdvanceFrames(26);
        Assert.Equal(5, label.VisibleCharacters);
        AdvanceFrames(26);
        Assert.Equal(-1, label.VisibleCharacters);

        var count = sceneObject.AddComponent<TweenCount>();
        (count.To, count.Duration) = (12000, 0.2f);
        AdvanceFrames(5);
        Assert.Equal("6,000", label.Text);
        AdvanceFrames(10);
        Assert.Equal("12,000", label.Text);
    }
}
