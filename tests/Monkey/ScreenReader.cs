using System.Numerics;
using Morvane.Engine;

namespace Morvane.Monkey;

/// <summary>Finds what is visible, and what of it can be clicked.</summary>
static class ScreenReader
{
    public readonly record struct Target(SceneObject SceneObject, Vector2 Pixel)
    {
        public string Name => SceneObject.Transform.Parent?.Parent is { } grandparent ? $"{grandparent.SceneObject.Name}/{SceneObject}" : $"{SceneObject}";

        public bool IsButton => SceneObject.GetComponent<Button>() is { Enabled: true };
    }

    /// <summary>
    /// Positions at which a widget can be clicked, as fractions of its size from its centre. If another widget
    /// covers the centre, the corners are tried.
    /// </summary>
    static readonly Vector2[] clickOffsets = [new(0, 0), new(-0.45f, -0.45f), new(0.45f, 0.45f), new(-0.45f, 0.45f), new(0.45f, -0.45f)];

    public static List<Target> FindClickable()
    {
        var list = WidgetList.Current;
        list.Rebuild();
        List<Target> found = [];
        foreach (var area in SceneObject.FindAll<TouchArea>())
            foreach (var offset in clickOffsets)
                if (GetPixel(area, offset) is var pixel && list.FindAt(pixel) == area)
                {
                    found.Add(new Target(area.SceneObject, pixel));
                    break;
                }
        return found;
    }

    /// <summary>Returns a position in an area in pixels of the window. The player can move and zoom the map.</summary>
    static Vector2 GetPixel(TouchArea area, Vector2 offset)
    {
        var worldPosition = area.Transform.ToWorld(new Vector3(area.Center + area.Size * offset, 0));
        var (origin, scale) = UiRoot.Of(area.Transform)?.View ?? default;
        return new Vector2(worldPosition.X, worldPosition.Y) * scale + origin;
    }

    /// <summary>
    /// Returns a hash of everything that is visible. Labels with a colon do not count, because most of them are
    /// clocks and countdowns.
    /// </summary>
    public static int GetScreenHash()
    {
        var list = WidgetList.Current;
        list.Rebuild();
        var hash = new HashCode();
        for (int i = 0; i < list.Count; i++)
        {
            if (list[i].Widget is not { } widget)
                continue;
            hash.Add(widget.GetHashCode());
            if (widget is TagButton button)
                hash.Add((button.Text, button.TextId));
            else if (widget is Label { Text: { } text } label && !text.Contains(':'))
                hash.Add((text, label.Color));
            else if (widget is Sprite sprite)
                hash.Add(sprite.SpriteName);
        }
        return hash.ToHashCode();
    }

    /// <summary>Returns all texts on the screen.</summary>
    public static IEnumerable<string> ReadTexts()
    {
        var list = WidgetList.Current;
        list.Rebuild();
        for (int i = 0; i < list.Count; i++)
            if (list[i].Widget is Label { Text: { Length: > 0 } text })
                yield return text;
    }
}
