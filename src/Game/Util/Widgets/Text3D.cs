using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A text with an icon that rises from a point in the battle and fades within a second.</summary>
public sealed class Text3D : Component
{
    /// <summary>Metres per second.</summary>
    const float RiseSpeed = 0.9f;

    public const int NoIcon = -1;

    public Label label;
    public Icon icon;

    /// <summary>Names of the icons, by index.</summary>
    public string[] icons = [];

    /// <summary>Owns the pool to which the text returns after it has faded.</summary>
    [Runtime] public Gift? gift;

    /// <summary>Seconds left. Also the opacity, because the text fades within one second.</summary>
    [Runtime] public float timeUp;

    Vector3 posWorld;
    Color labelColor;

    /// <param name="index">
    /// Index of the icon. An index out of range shows the first one, and <see cref="NoIcon"/> shows none.
    /// </param>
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
        posWorld.Y += RiseSpeed * Clock.Delta;
        Redraw();
        if (timeUp <= 0)
            gift.OrNull()?.Despawn(SceneObject);
    }

    /// <summary>Updates colour and position. A text behind the player is hidden by a scale of 0.</summary>
    void Redraw()
    {
        label.Color = icon.Color = labelColor.WithAlpha(Math.Max(0, timeUp));
        var screenPosition = GuiManager.WorldToInterface(posWorld);
        Transform.LocalScale = screenPosition == null ? Vector3.Zero : Vector3.One;
        Transform.Position = screenPosition ?? Transform.Position;
    }
}
