using System.Numerics;

namespace Morvane.Engine.Tests.Widgets;

/// <summary>An interface in a window of 1280 × 720 pixels, where a unit is 1.2 pixels, with a pointer.</summary>
public abstract class Screen : Fresh
{
    protected Transform Root { get; }

    // Not in the property's initializer: that would run before the test run starts.
    protected Screen() => Root = new SceneObject("Root").AddComponent<UiRoot>().Transform;

    protected T Put<T>(string name, Vector2 at = default, float width = 100, float height = 40, Transform? parent = null) where T : Widget, new()
    {
        var widget = new SceneObject(name, parent ?? Root).AddComponent<T>();
        widget.Size = new Vector2(width, height);
        widget.Transform.LocalPosition = new Vector3(at, 0);
        return widget;
    }

    protected static void Point(Vector2 units) => Input.ReportPointer(new Vector2(640, 360) + units * 1.2f);

    protected static void Press(bool down)
    {
        Input.ReportButton(PointerButton.Left, down);
        Frame();
    }

    protected static void Click(Vector2 units)
    {
        Point(units);
        Press(true);
        Press(false);
    }

    protected static void Frame(int count = 1)
    {
        for (int i = 0; i < count; i++)
        {
            Input.BeginFrame();
            Frames();
        }
    }
}

/// <summary>Records which messages its object receives.</summary>
public sealed class Ear : Component
{
    public List<string> Heard { get; } = [];

    [Message] void OnClick() => Heard.Add("click");

    [Message] void OnPress(bool on) => Heard.Add("press " + on);

    [Message] void OnHover(bool on) => Heard.Add("hover " + on);

    [Message] void OnDrag(Vector2 by) => Heard.Add($"drag {by.X:0} {by.Y:0}");

    [Message] void Buy(int what) => Heard.Add("buy " + what);
}
