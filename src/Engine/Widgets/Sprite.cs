using System.Numerics;

namespace Morvane.Engine;

public enum SpriteKind
{
    /// <summary>Stretched to the widget's size.</summary>
    Simple,

    /// <summary>Corners keep their size, edges and middle stretch.</summary>
    Sliced,

    /// <summary>Repeated at its natural size.</summary>
    Tiled,

    /// <summary>Only a share of it shows.</summary>
    Filled,
}

/// <summary>Which way a filled sprite grows.</summary>
public enum FillWay { Right, Left, Up, Down, Clockwise, CounterClockwise }

/// <summary>
/// A picture from an atlas, in its natural size unless one is set; with only a width or a height it keeps its shape.
/// </summary>
public class Sprite : Widget, IChecked
{
    /// <summary>Without one, all atlases are searched for the name.</summary>
    public Atlas? Atlas { get; set => Set(ref field, value); }

    /// <summary>The picture's name in the atlas; of an unknown name nothing shows.</summary>
    public string SpriteName { get; set => Set(ref field, value); } = "";

    public SpriteKind Kind { get; set => Set(ref field, value); }

    /// <summary>How far the corners of a sliced sprite reach, in units: left, top, right and lower edge.</summary>
    public Vector4 Border { get; set => Set(ref field, value); }

    /// <summary>The share of a filled sprite that shows, 0 to 1. Clockwise ones start at the top.</summary>
    public float Fill { get; set => Set(ref field, Math.Clamp(value, 0, 1)); } = 1;

    public FillWay FillWay { get; set => Set(ref field, value); }

    /// <summary>How much of its colour is taken away, 0 to 1: what is locked is grey.</summary>
    public float Grey { get; set => Set(ref field, Math.Clamp(value, 0, 1)); }

    AtlasSprite? Shown => SpriteName == "" ? null : Atlas != null ? Atlas[SpriteName] : Engine.Atlas.Find(SpriteName);

    public void Check(Action<string, string> report)
    {
        if (SpriteName != "" && Shown == null)
            report(nameof(SpriteName), $"there is no sprite {SpriteName}{(Atlas != null ? $" in the atlas {Atlas.Name}" : "")}");
    }

    private protected override void PreparePictures()
    {
        if (Shown is { } sprite)
            Resources.AtlasSheet(sprite.Sheet)?.Prepare();
    }

    protected override Vector2 Fit(Vector2 asked)
    {
        var own = Shown?.Size ?? Vector2.Zero;
        if (asked == Vector2.Zero || own == Vector2.Zero)
            return asked == Vector2.Zero ? own : asked;
        return asked.X > 0 ? new Vector2(asked.X, asked.X * own.Y / own.X) : new Vector2(asked.Y * own.X / own.Y, asked.Y);
    }

    protected internal override void Paint(Brush brush)
    {
        if (Shown is not { } sprite)
            return;
        // A sprite of one colour takes its own from the look unless the widget has another.
        var colour = Color == Color.White ? sprite.Tint : Color;
        switch (Kind)
        {
            case SpriteKind.Sliced:
                brush.Slices(sprite, brush.Area, Border, colour, Grey);
                break;
            case SpriteKind.Tiled:
                brush.Tiles(sprite, brush.Area, colour, Grey);
                break;
            case SpriteKind.Filled:
                brush.Share(sprite, brush.Area, FillWay, Fill, colour, Grey);
                break;
            default:
                brush.Sprite(sprite, brush.Area, colour, Grey);
                break;
        }
    }
}
