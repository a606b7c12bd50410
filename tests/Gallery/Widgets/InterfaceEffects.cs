using System.Numerics;
using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>Fire and a trail between the widgets: in front of the lower card, behind the upper one.</summary>
public sealed class InterfaceEffects : WidgetExhibit
{
    Transform star = null!;

    public override int Frames => 90;

    protected override void AddWidgets()
    {
        Add<Well>(0, 0, well => (well.Color, well.Size) = (Palette.Slab, UiRoot.Size), -5);
        Add<Card>(300, 250, card => (card.Width, card.Height, card.Tier) = (180, 200, 3));
        Add<Card>(560, 250, card => (card.Width, card.Height, card.Tier) = (180, 200, 2), 10);
        AddFlame(-143, -80);
        AddFlame(117, -80);
        star = Add<Icon>(0, 0, icon => (icon.IconName, icon.Color, icon.Width) = ("star", Palette.Gold, 40), 11).Transform;
        var trail = star.SceneObject.AddComponent<TrailRenderer>();
        (trail.Order, trail.StartWidth, trail.EndWidth, trail.StartColor, trail.EndColor) = (5, 20, 0, Palette.Gold, Palette.Gold.WithAlpha(0));
    }

    void AddFlame(float x, float y)
    {
        var sceneObject = new SceneObject("Flame", Root);
        sceneObject.Transform.LocalPosition = new Vector3(x, y, 0);
        sceneObject.Transform.LocalScale = new Vector3(100);
        var effect = sceneObject.AddComponent<Effect>();
        (effect.Order, effect.Loops, effect.Path) = (5, true, "Effects/Scenery/fire");
    }

    protected override void OnFrame()
    {
        float angle = Clock.Time * 4;
        star.LocalPosition = new Vector3(MathF.Cos(angle) * 250, MathF.Sin(angle) * 150, 0);
    }
}
