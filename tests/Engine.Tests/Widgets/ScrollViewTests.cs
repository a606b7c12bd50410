using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests.Widgets;

public class ScrollViewTests : Screen
{
    readonly ScrollView view;
    readonly Panel panel;
    readonly Ear card;

    public ScrollViewTests()
    {
        panel = new SceneObject("View", Root).AddComponent<Panel>();
        panel.Clip = new Vector4(0, 0, 300, 100);
        view = panel.AddComponent<ScrollView>();
        for (int i = 0; i < 10; i++)
            Put<Card>("Card" + i, new Vector2(-100 + i * 100, 0), 90, 90, panel.Transform).AddComponent<TouchArea>();
        card = panel.Transform.GetChild(1).SceneObject.AddComponent<Ear>();
        view.ResetPosition();
    }

    [Fact]
    public void A_drag_moves_the_content_and_the_clip_stays_on_the_screen()
    {
        var start = panel.Transform.LocalPosition;
        Point(Vector2.Zero);
        Press(true);
        Point(new Vector2(-60, 0));
        Frame();
        Assert.Equal(start.X - 60, panel.Transform.LocalPosition.X, 1f);
        Assert.Equal(-start.X + 60, panel.ClipOffset.X, 1f);
        Press(false);
        Assert.DoesNotContain("click", card.Heard);
    }

    [Fact]
    public void A_click_that_hardly_moves_is_still_a_click()
    {
        Point(Vector2.Zero);
        Press(true);
        Point(new Vector2(3, 0));
        Press(false);
        Assert.Contains("click", card.Heard);
    }

    [Theory, InlineData(35, 0.15f), InlineData(150, 0.5f)]
    public void More_momentum_scrolls_farther_but_never_past_the_end(float momentum, float least)
    {
        view.Momentum = momentum;
        Point(Vector2.Zero);
        Press(true);
        for (int i = 1; i <= 3; i++)
        {
            Point(new Vector2(-20 * i, 0));
            Frame();
        }
        Press(false);
        float place = view.Place.X;
        Frame(400);
        Assert.False(view.IsMoving);
        Assert.InRange(view.Place.X, place + least, 1);
    }

    /// <summary>The mouse reports its position 125 times per second, independent of the frame rate.</summary>
    [Fact]
    public void A_flick_scrolls_about_as_far_at_any_frame_rate()
    {
        float Flick(int rate)
        {
            const float Seconds = 0.15f, Speed = 700, Report = 0.008f;
            view.ResetPosition();
            Frame();
            Point(Vector2.Zero);
            Press(true);
            for (int frame = 1; frame <= Seconds * rate; frame++)
            {
                Point(new Vector2(-Speed * Report * MathF.Floor(frame / (rate * Report)), 0));
                Input.BeginFrame();
                Frames(seconds: 1f / rate);
            }
            float dragged = view.Place.X;
            Input.ReportButton(PointerButton.Left, false);
            Input.BeginFrame();
            Frames(3 * rate, 1f / rate);
            return view.Place.X - dragged;
        }
        float usual = Flick(60);
        Assert.All([30, 144, 240], rate => Assert.InRange(Flick(rate) / usual, 0.75f, 1.25f));
    }

    [Fact]
    public void Wheel_bar_and_code_can_scroll_and_the_content_springs_back_at_the_end()
    {
        var bar = Put<Bar>("Bar", new Vector2(0, 200)).AddComponent<ProgressBar>();
        view.HorizontalBar = bar;
        bar.Value = 0.5f;
        Assert.Equal(0.5f, view.Place.X, 0.01f);
        Point(Vector2.Zero);
        Input.ReportWheel(-1);
        Frame(100);
        Assert.InRange(bar.Value, 0.55f, 0.8f);

        view.Move(new Vector2(1000, 0));
        Frame(200);
        Assert.Equal(0, view.Place.X, 0.001f);
    }

    [Fact]
    public void A_disabled_scroll_view_ignores_drags()
    {
        view.Enabled = false;
        var place = panel.Transform.LocalPosition;
        Point(Vector2.Zero);
        Press(true);
        Point(new Vector2(-60, 0));
        Frame();
        Assert.Equal(place, panel.Transform.LocalPosition);
    }
}
