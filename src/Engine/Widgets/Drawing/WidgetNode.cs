namespace Morvane.Engine;

/// <summary>The active interface components of one object, cached so that no frame has to search for them.</summary>
sealed class WidgetNode
{
    public readonly List<Widget> Widgets = new(1);

    /// <summary>The panel on this object, even while it is disabled.</summary>
    public Panel? Panel;

    public TouchArea? Touch;

    /// <summary>Effects, lines and trails.</summary>
    public readonly List<IDrawnInInterface> SceneComponents = [];

    public static WidgetNode Of(SceneObject sceneObject) => sceneObject.WidgetNode ??= new WidgetNode();

    public static void Register(Component component, bool isActive)
    {
        var components = Of(component.SceneObject).SceneComponents;
        if (isActive)
            components.Add((IDrawnInInterface)component);
        else
            components.Remove((IDrawnInInterface)component);
    }
}
