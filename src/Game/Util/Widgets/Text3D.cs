using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A text that rises from a point of the battle, with a picture beside it, and fades within a second.</summary>
public sealed class Text3D : Component
{
    /// <summary>Metres a second.</summary>
    const float Rise = 0.9f;

    public const int NoIcon = -1;

    public Label label;
    public Icon icon;

    /// <summary>Names of the pictures, by their number.</summary>
    public string[] icons = [];

    /// <summary>Takes it back when it has faded.</summary>
    [Runtime] public Gift? gift;

    /// <summary>Seconds left, and how solid it still is.</summary>
    [Runtime] public float timeUp;

    Vector3 posWorld;
    Color labelColor;

    /// <param name="index">The picture; the first one for a number that has none, and <see cref="NoIcon"/> for none at all.</param>
    public void Init(string text, Vector3 pos, Color color, int index)
    {
        (label.Text, posWorld, labelColor, timeUp) = (text, pos, color, 1);
        icon.SceneObject.SetActive(index != NoIcon);
        if (index != NoIcon)
            SetSprite(icons[index < icons.Length ? index : 0]);
        Redraw();
    }

    public void SetSprite(string name) => icon.IconName = name;

    protected override void OnFrame()
    {
        if (timeUp <= 0)
            return;
        timeUp -= Clock.Delta;
        posWorld.Y += Rise * Clock.Delta;
        Redraw();
        if (timeUp <= 0)
            gift.OrNull()?.Despawn(SceneObject);
    }

    /// <summary>Behind the player it has no size.</summary>
    void Redraw()
    {
        label.Color = icon.Color = labelColor.WithAlpha(Math.Max(0, timeUp));
        var place = GuiManager.PlaceInInterface(posWorld);
        Transform.LocalScale = place == null ? Vector3.Zero : Vector3.One;
        Transform.Position = place ?? Transform.Position;
    }
}
