using System.Numerics;
using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>A screen that is built in code, with positions in units from the top left corner.</summary>
public abstract class WidgetExhibit : Exhibit
{
    protected Transform Root { get; private set; } = null!;

    protected sealed override void Build()
    {
        Root = new SceneObject("Root").AddComponent<UiRoot>().Transform;
        AddWidgets();
    }

    protected abstract void AddWidgets();

    /// <summary>Adds a widget with its top left corner at this position.</summary>
    protected T Add<T>(float x, float y, Action<T>? configure = null, int depth = 0) where T : Widget, new()
    {
        var widget = new SceneObject(typeof(T).Name, Root).AddComponent<T>();
        widget.Pivot = Pivot.TopLeft;
        widget.Depth = depth;
        configure?.Invoke(widget);
        var screen = UiRoot.Size;
        var fraction = widget.Pivot == Pivot.TopLeft ? Vector2.Zero : new Vector2(0.5f);
        widget.Transform.LocalPosition = new Vector3(x - screen.X / 2 + fraction.X * widget.Width, screen.Y / 2 - y - fraction.Y * widget.Height, 0);
        return widget;
    }
}
