namespace Morvane.Engine;

/// <summary>The active interface components of one object, cached so that no frame has to search for them.</summary>
sealed class WidgetNode
{
    public readonly List<Widget> Widgets = new(1);

    /// <summary>The panel on this object, even while it is disabled.</summary>
    public Panel? Panel;

    public TouchArea? Touch;

    /// <summary>Effects, lines and trails.</summary>
    public readonly List<IDrawnInInterface> Things = [];

    public static WidgetNode Of(SceneObject place) => place.WidgetNode ??= new WidgetNode();

    public static void Register(Component thing, bool isActive)
    {
        var things = Of(thing.SceneObject).Things;
        if (isActive)
            things.Add((IDrawnInInterface)thing);
        else
            things.Remove((IDrawnInInterface)thing);
    }
}
