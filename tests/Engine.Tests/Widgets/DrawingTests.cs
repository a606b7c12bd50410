using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests.Widgets;

public class DrawingTests : WidgetTest
{
    readonly WidgetFrame frame = new();

    void Draw()
    {
        RunFrames();
        frame.Build();
    }

    [Fact]
    public void A_closing_window_fades_out_with_its_backdrop()
    {
        AddWidget<Well>("Map");
        var window = new SceneObject("Window", Root);
        AddWidget<Backdrop>("Ground", parent: window.Transform);
        AddWidget<Well>("Box", parent: window.Transform).Color = Color.White;
        Draw();
        int open = frame.Vertices.Length;
        window.SetActive(false);
        Draw();
        Assert.Equal(open, frame.Vertices.Length);
        Draw();
        uint fading = frame.Vertices[^1].Colour >> 24;
        Assert.InRange(fading, 1u, 254u);
        for (int i = 0; i < 20; i++)
            Draw();
        Assert.True(frame.Vertices.Length < open);
    }

    sealed class Torn : Widget
    {
        protected internal override void Paint(Brush brush) => throw new InvalidOperationException("torn");
    }

    [Fact]
    public void A_widget_that_fails_to_draw_does_not_affect_the_others()
    {
        AddWidget<Torn>("Torn");
        AddWidget<Well>("Well", new Vector2(200, 0)).Color = Color.White;
        Draw();
        Assert.NotEqual(0, frame.Vertices.Length);
        Assert.StartsWith("Root/Torn Torn: ", Assert.Single(Log.Errors), StringComparison.Ordinal);
    }

    sealed class UnreadableImage : Widget
    {
        public FillDirection Direction;

        protected internal override void Paint(Brush brush) =>
            brush.PartialSprite(new AtlasSprite("", "Missing", Vector4.One, Vector2.One, Color.White), brush.Area, Direction, 0.5f, Color.White, 0);
    }

    [Theory]
    [InlineData(FillDirection.Right)]
    [InlineData(FillDirection.Clockwise)]
    public void A_partly_filled_sprite_without_its_image_shows_a_placeholder(FillDirection direction)
    {
        AddWidget<UnreadableImage>("Cooldown").Direction = direction;
        Draw();
        Assert.NotEqual(0, frame.Vertices.Length);
    }

    [Fact]
    public void The_alpha_of_a_group_applies_once_to_its_children()
    {
        var group = AddWidget<Widget>("Group", width: 0, height: 0);
        group.Alpha = 0.5f;
        var well = AddWidget<Well>("Well", parent: group.Transform);
        well.Color = Color.White.WithAlpha(0.5f);
        Draw();
        Assert.Equal(4, frame.Vertices.Length);
        Assert.InRange(frame.Vertices[0].Colour >> 24, 62u, 65u);
    }

    [Fact]
    public void Widgets_outside_their_panel_are_culled_and_resting_ones_snap_to_pixels()
    {
        var panel = new SceneObject("List", Root).AddComponent<Panel>();
        panel.Clip = new Vector4(0, 0, 200, 200);
        AddWidget<Well>("Seen", new Vector2(0.3f, 7.7f), parent: panel.Transform);
        AddWidget<Well>("Far", new Vector2(400, 0), parent: panel.Transform);
        Draw();
        Draw();
        Assert.Equal(4, frame.Vertices.Length);
        foreach (var corner in frame.Vertices)
            Assert.Equal(new Vector2(MathF.Round(corner.Position.X), MathF.Round(corner.Position.Y)), corner.Position);
    }

    [Theory]
    [InlineData(95)]
    [InlineData(96)]
    [InlineData(97)]
    [InlineData(98)]
    public void Bars_along_the_window_reach_its_last_pixels(float height)
    {
        AddWidget<Well>("Top", new Vector2(0, 300 - height / 2), 100, height);
        AddWidget<Well>("Bottom", new Vector2(0, height / 2 - 300), 100, height);
        Draw();
        Draw();
        var edges = frame.Vertices.ToArray().Select(static corner => corner.Position.Y).ToList();
        Assert.Equal((720, 0), (MathF.Round(edges.Max(), 2), MathF.Round(edges.Min(), 2)));
    }

    [Fact]
    public void Three_hundred_unchanged_widgets_allocate_nothing()
    {
        for (int i = 0; i < 100; i++)
        {
            var at = new Vector2(i % 10 * 100 - 450, i / 10 * 50 - 230);
            AddWidget<Card>("Card", at, 90, 44);
            AddWidget<TagButton>("Button", at, 80, 34).Text = "Buy " + i;
            AddWidget<Label>("Label", at, 80, 20).Text = "[FFFF00]420[-] gold";
        }
        for (int i = 0; i < 5; i++)
            Draw();
        // The runtime itself allocates occasionally on a busy machine, but a widget that allocates does so every time.
        Assert.Contains(0, Enumerable.Range(0, 5).Select(_ => TenFrames()));

        long TenFrames()
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < 10; i++)
                Draw();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }
}
