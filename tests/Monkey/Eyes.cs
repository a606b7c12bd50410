using System.Numerics;
using Morvane.Engine;

namespace Morvane.Monkey;

/// <summary>Finds what is visible, and what of it can be clicked.</summary>
static class Eyes
{
    public readonly record struct Target(SceneObject What, Vector2 Pixel)
    {
        public string Name => What.Transform.Parent?.Parent is { } above ? $"{above.SceneObject.Name}/{What}" : $"{What}";

        public bool IsButton => What.GetComponent<Button>() is { Enabled: true };
    }

    /// <summary>Positions at which a widget is clicked: its centre, or what other widgets leave uncovered.</summary>
    static readonly Vector2[] places = [new(0, 0), new(-0.45f, -0.45f), new(0.45f, 0.45f), new(-0.45f, 0.45f), new(0.45f, -0.45f)];

    public static List<Target> InReach()
    {
        var list = WidgetList.Current;
        list.Gather();
        List<Target> found = [];
        foreach (var area in SceneObject.FindAll<TouchArea>())
            foreach (var share in places)
                if (PixelOf(area, share) is var pixel && list.At(pixel) == area)
                {
                    found.Add(new Target(area.SceneObject, pixel));
                    break;
                }
        return found;
    }

    static Vector2 PixelOf(TouchArea area, Vector2 share)
    {
        var place = area.Transform.ToWorld(new Vector3(area.Center + area.Size * share, 0));
        return new Vector2(place.X, place.Y) * UiRoot.Pixels.Y / 2 + UiRoot.Pixels / 2;
    }

    /// <summary>Returns a hash of everything that is visible, including texts but not clocks.</summary>
    public static int Glance()
    {
        var list = WidgetList.Current;
        list.Gather();
        var sight = new HashCode();
        for (int place = 0; place < list.Count; place++)
        {
            if (list[place].Widget is not { } widget)
                continue;
            sight.Add(widget.GetHashCode());
            if (widget is TagButton button)
                sight.Add((button.Text, button.TextId));
            else if (widget is Label { Text: { } text } label && !text.Contains(':'))
                sight.Add((text, label.Color));
            else if (widget is Sprite sprite)
                sight.Add(sprite.SpriteName);
        }
        return sight.ToHashCode();
    }

    /// <summary>Returns all texts on the screen.</summary>
    public static IEnumerable<string> Read()
    {
        var list = WidgetList.Current;
        list.Gather();
        for (int place = 0; place < list.Count; place++)
            if (list[place].Widget is Label { Text: { Length: > 0 } text })
                yield return text;
    }
}
