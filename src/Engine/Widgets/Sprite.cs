using System.Numerics;

namespace Morvane.Engine;

public enum SpriteKind
{
    /// <summary>Stretched to the widget's size.</summary>
    Simple,

    /// <summary>Nine-slice: corners keep their size, edges and centre stretch.</summary>
    Sliced,

    /// <summary>Repeated at its natural size.</summary>
    Tiled,

    /// <summary>Only the fraction <see cref="Sprite.Fill"/> is visible.</summary>
    Filled,
}

/// <summary>Direction in which a filled sprite grows.</summary>
public enum FillDirection { Right, Left, Up, Down, Clockwise, CounterClockwise }

/// <summary>
/// An image from an atlas, in its natural size unless one is set. With only a width or a height it keeps its aspect ratio.
/// </summary>
public class Sprite : Widget, IChecked
{
    /// <summary>The atlas that contains the sprite. Null searches all atlases for the name.</summary>
    public Atlas? Atlas { get; set => Set(ref field, value); }

    /// <summary>Name of the sprite in the atlas. Nothing is drawn if it is unknown.</summary>
    public string SpriteName { get; set => Set(ref field, value); } = "";

    public SpriteKind Kind { get; set => Set(ref field, value); }

    /// <summary>Size of the left, top, right and bottom border of a nine-slice sprite in units.</summary>
    public Vector4 Border { get; set => Set(ref field, value); }

    /// <summary>Visible fraction of a filled sprite, 0 to 1. Radial fills start at the top.</summary>
    public float Fill { get; set => Set(ref field, Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>The direction in which a filled sprite grows.</summary>
    public FillDirection FillDirection { get; set => Set(ref field, value); }

    /// <summary>How much the sprite is desaturated, 0 to 1. Locked things are grey.</summary>
    public float Grey { get; set => Set(ref field, Math.Clamp(value, 0, 1)); }

    AtlasSprite? ShownSprite => SpriteName == "" ? null : Atlas != null ? Atlas[SpriteName] : Engine.Atlas.Find(SpriteName);

    public void Check(Action<string, string> report)
    {
        if (SpriteName != "" && ShownSprite == null)
            report(nameof(SpriteName), $"there is no sprite {SpriteName}{(Atlas != null ? $" in the atlas {Atlas.Name}" : "")}");
    }

    private protected override void PrepareTextures()
    {
        if (ShownSprite is { } sprite)
            Resources.AtlasTexture(sprite.ImagePath)?.Prepare();
    }

    protected override Vector2 Measure(Vector2 requested)
    {
        var naturalSize = ShownSprite?.Size ?? Vector2.Zero;
        if (requested == Vector2.Zero || naturalSize == Vector2.Zero)
            return requested == Vector2.Zero ? naturalSize : requested;
        return requested.X > 0
            ? new Vector2(requested.X, requested.X * naturalSize.Y / naturalSize.X)
            : new Vector2(requested.Y * naturalSize.X / naturalSize.Y, requested.Y);
    }

    protected internal override void Paint(Brush brush)
    {
        if (ShownSprite is not { } sprite)
            return;
        // A single-coloured sprite uses its default colour unless the widget has another.
        var colour = Color == Color.White ? sprite.Tint : Color;
        switch (Kind)
        {
            case SpriteKind.Sliced:
                brush.NineSlice(sprite, brush.Area, Border, colour, Grey);
                break;
            case SpriteKind.Tiled:
                brush.Tiles(sprite, brush.Area, colour, Grey);
                break;
            case SpriteKind.Filled:
                brush.PartialSprite(sprite, brush.Area, FillDirection, Fill, colour, Grey);
                break;
            default:
                brush.Sprite(sprite, brush.Area, colour, Grey);
                break;
        }
    }
}
