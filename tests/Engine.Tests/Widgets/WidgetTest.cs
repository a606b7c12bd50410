using System.Numerics;

namespace Morvane.Engine.Tests.Widgets;

/// <summary>An interface in a window of 1280 × 720 pixels, where a unit is 1.2 pixels, with a pointer.</summary>
public abstract class WidgetTest : EngineTest
{
    protected Transform Root { get; }

    // Not in the property's initializer: that would run before the test run starts.
    protected WidgetTest() => Root = new SceneObject("Root").AddComponent<UiRoot>().Transform;

    protected T AddWidget<T>(string name, Vector2 at = default, float width = 100, float height = 40, Transform? parent = null) where T : Widget, new()
    {
        var widget = new SceneObject(name, parent ?? Root).AddComponent<T>();
        widget.Size = new Vector2(width, height);
        widget.Transform.LocalPosition = new Vector3(at, 0);
        return widget;
    }

    protected static void MovePointer(Vector2 units) => Input.ReportPointer(new Vector2(640, 360) + units * 1.2f);

    protected static void Press(bool down)
    {
        Input.ReportButton(PointerButton.Left, down);
        RunFrames();
    }

    protected static void Click(Vector2 units)
    {
        MovePointer(units);
        Press(true);
        Press(false);
    }

    /// <summary>Advances frames like a host: reported input arrives in the next one.</summary>
    protected static void RunFrames(int count = 1)
    {
        for (int i = 0; i < count; i++)
        {
            Input.BeginFrame();
            AdvanceFrames();
        }
    }
}

/// <summary>Records which messages its object receives.</summary>
public sealed class MessageRecorder : Component
{
    public List<string> Received { get; } = [];

    [Message] void OnClick() => Received.Add("click");

    [Message] void OnPress(bool pressed) => Received.Add("press " + pressed);

    [Message] void OnHover(bool entered) => Received.Add("hover " + entered);

    [Message] void OnDrag(Vector2 delta) => Received.Add($"drag {delta.X:0} {delta.Y:0}");

    [Message] void Buy(int item) => Received.Add("buy " + item);
}
