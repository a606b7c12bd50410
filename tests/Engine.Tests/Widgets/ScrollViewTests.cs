using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests.Widgets;

public class ScrollViewTests : WidgetTest
{
    readonly ScrollView view;
    readonly Panel panel;
    readonly MessageRecorder card;

    public ScrollViewTests()
    {
        panel = new SceneObject("View", Root).AddComponent<Panel>();
        panel.Clip = new Vector4(0, 0, 300, 100);
        view = panel.AddComponent<ScrollView>();
        for (int i = 0; i < 10; i++)
            AddWidget<Card>("Card" + i, new Vector2(-100 + i * 100, 0), 90, 90, panel.Transform).AddComponent<TouchArea>();
        card = panel.Transform.GetChild(1).SceneObject.AddComponent<MessageRecorder>();
        view.ResetPosition();
    }

    [Fact]
    public void A_drag_moves_the_content_and_the_clip_stays_on_the_screen()
    {
        var start = panel.Transform.LocalPosition;
        MovePointer(Vector2.Zero);
        Press(true);
        MovePointer(new Vector2(-60, 0));
        RunFrames();
        Assert.Equal(start.X - 60, panel.Transform.LocalPosition.X, 1f);
        Assert.Equal(-start.X + 60, panel.ClipOffset.X, 1f);
        Press(false);
        Assert.DoesNotContain("click", card.Received);
    }

    [Fact]
    public void A_click_that_hardly_moves_is_still_a_click()
    {
        MovePointer(Vector2.Zero);
        Press(true);
        MovePointer(new Vector2(3, 0));
        Press(false);
        Assert.Contains("click", card.Received);
    }

    [Theory, InlineData(35, 0.15f), InlineData(150, 0.5f)]
    public void More_momentum_scrolls_farther_but_never_past_the_end(float momentum, float minDistance)
    {
        view.Momentum = momentum;
        MovePointer(Vector2.Zero);
        Press(true);
        for (int i = 1; i <= 3; i++)
        {
            MovePointer(new Vector2(-20 * i, 0));
            RunFrames();
        }
        Press(false);
        float position = view.ScrollPosition.X;
        RunFrames(400);
        Assert.False(view.IsMoving);
        Assert.InRange(view.ScrollPosition.X, position + minDistance, 1);
    }

    /// <summary>The mouse reports its position 125 times per second, independent of the frame rate.</summary>
    [Fact]
    public void A_flick_scrolls_about_as_far_at_any_frame_rate()
    {
        float Flick(int rate)
        {
            const float Seconds = 0.15f, Speed = 700, Report = 0.008f;
            view.ResetPosition();
            RunFrames();
            MovePointer(Vector2.Zero);
            Press(true);
            for (int frame = 1; frame <= Seconds * rate; frame++)
            {
                MovePointer(new Vector2(-Speed * Report * MathF.Floor(frame / (rate * Report)), 0));
                Input.BeginFrame();
                AdvanceFrames(seconds: 1f / rate);
            }
            float dragged = view.ScrollPosition.X;
            Input.ReportButton(PointerButton.Left, false);
            Input.BeginFrame();
            AdvanceFrames(3 * rate, 1f / rate);
            return view.ScrollPosition.X - dragged;
        }
        float distanceAt60 = Flick(60);
        Assert.All([30, 144, 240], rate => Assert.InRange(Flick(rate) / distanceAt60, 0.75f, 1.25f));
    }

    [Fact]
    public void Wheel_bar_and_code_can_scroll_and_the_content_springs_back_at_the_end()
    {
        var bar = AddWidget<Bar>("Bar", new Vector2(0, 200)).AddComponent<ProgressBar>();
        view.HorizontalBar = bar;
        bar.Value = 0.5f;
        Assert.Equal(0.5f, view.ScrollPosition.X, 0.01f);
        MovePointer(Vector2.Zero);
        Input.ReportWheel(-1);
        RunFrames(100);
        Assert.InRange(bar.Value, 0.55f, 0.8f);

        view.Move(new Vector2(1000, 0));
        RunFrames(200);
        Assert.Equal(0, view.ScrollPosition.X, 0.001f);
    }

    [Fact]
    public void A_disabled_scroll_view_ignores_drags()
    {
        view.Enabled = false;
        var position = panel.Transform.LocalPosition;
        MovePointer(Vector2.Zero);
        Press(true);
        MovePointer(new Vector2(-60, 0));
        RunFrames();
        Assert.Equal(position, panel.Transform.LocalPosition);
    }
}
