using System.Numerics;

namespace Morvane.Engine;

/// <summary>The key or mouse button that does the same as a button.</summary>
public sealed class KeyCap : Widget
{
    public string KeyName { get; set => Set(ref field, value); } = "";

    protected override Vector2 Measure(Vector2 requested) => new(Math.Max(17, Brush.MeasureText(KeyName, TextStyle.Caption) + 9), 17);

    protected internal override void Paint(Brush brush) => brush.KeyCap(brush.Area.Center, KeyName);
}
