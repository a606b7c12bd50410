namespace Morvane.Engine;

/// <summary>The active components of one object that matter to the interface, so that nobody searches for them in a frame.</summary>
sealed class WidgetNode
{
    public readonly List<Widget> Widgets = new(1);

    /// <summary>The panel on this object, also while it is switched off.</summary>
    public Panel? Panel;

    public TouchArea? Touch;

    /// <summary>Effects, bands and meshes.</summary>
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
