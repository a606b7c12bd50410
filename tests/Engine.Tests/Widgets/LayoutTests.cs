using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests.Widgets;

public class LayoutTests : WidgetTest
{
    [Fact]
    public void Anchors_follow_the_screen_or_their_parent_widget()
    {
        var close = AddWidget<Widget>("Close", width: 42, height: 42);
        var anchor = close.AddComponent<Anchor>();
        (anchor.Right, anchor.Top) = (24, 15);
        anchor.Apply();
        Assert.Equal(new Vector2(UiRoot.Size.X / 2 - 24 - 21, 300 - 15 - 21), GetPosition(close));

        var slab = AddWidget<Slab>("Slab", new Vector2(100, 50), 400, 200);
        var line = AddWidget<Well>("Line", width: 10, height: 1, parent: slab.Transform);
        var inner = line.AddComponent<Anchor>();
        (inner.Left, inner.Right, inner.Bottom) = (20, 20, 10);
        inner.Apply();
        Assert.Equal(360, line.Width);
        slab.Width = 500;
        RunFrames();
        Assert.Equal(460, line.Width);
        Assert.Equal(new Vector2(0, -89.5f), GetPosition(line));
    }

    [Fact]
    public void A_screen_is_scaled_down_in_a_narrow_window_and_keeps_its_edges()
    {
        var all = AddWidget<Widget>("All");
        var stretch = all.AddComponent<Stretch>();
        stretch.MinWidth = UiRoot.Size.X * 2;
        var corner = AddWidget<Widget>("Corner", width: 40, height: 40, parent: all.Transform);
        var anchor = corner.AddComponent<Anchor>();
        (anchor.Left, anchor.Bottom) = (0, 0);
        RunFrames();
        Assert.Equal(0.5f, all.Transform.LocalScale.X);
        var world = corner.Transform.ToWorld(new Vector3(-20, -20, 0)) / UiRoot.MetresPerUnit;
        Assert.Equal(-UiRoot.Size.X / 2, world.X, 0.1f);
        Assert.Equal(-300, world.Y, 0.1f);
    }

    [Fact]
    public void A_grid_closes_the_gaps_of_inactive_and_destroyed_cells()
    {
        var grid = new SceneObject("Grid", Root).AddComponent<Grid>();
        (grid.Cell, grid.PerLine) = (new Vector2(100, 50), 2);
        var cells = Enumerable.Range(0, 5).Select(i => new SceneObject("Cell" + i, grid.Transform)).ToArray();
        grid.Reposition();
        Assert.Equal(new Vector3(150, -75, 0), cells[3].Transform.LocalPosition);
        cells[0].SetActive(false);
        cells[1].DestroyNow();
        grid.RepositionLater();
        RunFrames();
        Assert.Equal(new Vector3(150, -25, 0), cells[3].Transform.LocalPosition);
    }

    [Fact]
    public void A_copied_label_still_sizes_itself_to_its_text()
    {
        var label = new SceneObject("Label", Root).AddComponent<Label>();
        label.Text = "Short";
        var copy = label.SceneObject.Copy(Root).GetComponent<Label>()!;
        copy.Text = "Something much longer";
        Assert.True(copy.Width > label.Width * 2);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_widget_that_is_still_appearing_closes_the_gap_of_a_removed_neighbour(bool isHanging)
    {
        var row = AddWidget<Widget>("Row").Transform;
        Widget Add(string name)
        {
            var widget = AddWidget<Tag>(name, width: 80, height: 80, parent: row);
            widget.Thread = isHanging ? new Vector2(10, 100) : default;
            widget.AddComponent<Appear>();
            return widget;
        }
        var (first, second) = (Add("First"), Add("Second"));
        row.SceneObject.AddComponent<Row>();
        RunFrames(3);
        first.SceneObject.SetActive(false);
        RunFrames(60);
        Assert.Equal(new Vector3(40, 0, 0), second.Transform.LocalPosition);
    }

    static Vector2 GetPosition(Component component) => new(component.Transform.LocalPosition.X, component.Transform.LocalPosition.Y);
}
