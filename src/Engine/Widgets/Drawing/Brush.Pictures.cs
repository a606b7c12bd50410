using System.Numerics;

namespace Morvane.Engine;

public sealed partial class Brush
{
    /// <summary>Whether <see cref="Icon"/> can draw an icon or sprite of this name.</summary>
    public static bool HasIcon(string name) => IconShapes.TryGet(name, out _) || Atlas.Find(name) != null;

    /// <summary>Draws the icon or else the sprite of this name, as wide as the shorter side of the box.</summary>
    /// <param name="onScene">Whether the icon is over the 3D scene, where it needs a dark outline. Sprites get none.</param>
    public void Icon(string name, Box box, Color colour, bool onScene = false)
    {
        float side = Math.Min(box.Width, box.Height);
        if (!IconShapes.TryGet(name, out _))
        {
            if (name != "" && Atlas.Find(name) is { } sprite)
                Sprite(sprite, Box.Around(box.Center, side, side * sprite.Size.Y / sprite.Size.X), colour);
            return;
        }
        float size = Math.Max(4, MathF.Round(side * density));
        var corner = new Vector2(MathF.Round(box.Center.X * density - size / 2), MathF.Round(box.Center.Y * density - size / 2));
        if (onScene)
            DrawRegion(IconRegion(name, size, isOutline: true), corner, Pack(Palette.Void.WithAlpha(0.75f * colour.A)));
        DrawRegion(IconRegion(name, size, isOutline: false), corner, Pack(colour));
    }

    static AtlasRegion IconRegion(string name, float size, bool isOutline)
    {
        var key = new AtlasRegionKey(isOutline ? AtlasRegionKind.IconOutline : AtlasRegionKind.Icon, size, Content: name);
        return DynamicAtlases.Current.TryGet(key, out var region) ? region : PaintIcon(key, name, size, isOutline);
    }

    static AtlasRegion PaintIcon(AtlasRegionKey key, string name, float size, bool isOutline)
    {
        IconShapes.TryGet(name, out var shape);
        float scale = size / IconShapes.Grid;
        // Some icons extend a little beyond their grid.
        int padding = (int)MathF.Ceiling(scale * (isOutline ? 3 : 1));
        return DynamicAtlases.Current.Paint(key, (int)size + 2 * padding, (int)size + 2 * padding, -padding, -padding, canvas =>
        {
            canvas.Translate(padding, padding);
            canvas.Scale(scale);
            // The outline extends about 1.5 units of the grid beyond the icon.
            using var solid = White(isOutline ? 3.2f : 0);
            using var lines = White(isOutline ? 5.6f : IconShapes.LineWidth);
            canvas.DrawPath(shape.Solid, solid);
            canvas.DrawPath(shape.Lines, lines);
        });
    }

    /// <summary>Draws a sprite, stretched to the box.</summary>
    public void Sprite(AtlasSprite sprite, Box box, Color colour, float grey = 0) => Sprite(sprite, box, new Vector4(0, 0, 1, 1), colour, grey);

    /// <param name="part">Left, top, width and height as fractions of the sprite.</param>
    internal void Sprite(AtlasSprite sprite, Box box, Vector4 part, Color colour, float grey)
    {
        if (sprite.Texture is not { } texture)
        {
            MissingImage(box);
            return;
        }
        var size = new Vector4(texture.Width, texture.Height, texture.Width, texture.Height);
        var area = sprite.Area;
        Texture(texture, box, new Vector4(area.X + area.Z * part.X, area.Y + area.W * part.Y, area.Z * part.Z, area.W * part.W) / size, colour, grey);
    }

    /// <summary>Draws a nine-slice sprite: the corners keep their size, the edges and the centre stretch.</summary>
    /// <param name="border">Size of the left, top, right and bottom border in units.</param>
    internal void NineSlice(AtlasSprite sprite, Box box, Vector4 border, Color colour, float grey)
    {
        Span<float> x = [box.X, box.X + border.X, box.Right - border.Z, box.Right];
        Span<float> y = [box.Y, box.Y + border.Y, box.Bottom - border.W, box.Bottom];
        Span<float> u = [0, border.X / sprite.Size.X, 1 - border.Z / sprite.Size.X, 1];
        Span<float> v = [0, border.Y / sprite.Size.Y, 1 - border.W / sprite.Size.Y, 1];
        FitMargins(x);
        FitMargins(y);
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    Sprite(sprite, new Box(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]),
                        new Vector4(u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]), colour, grey);
    }

    /// <summary>Repeats a sprite in its natural size, starting at the top left corner.</summary>
    internal void Tiles(AtlasSprite sprite, Box box, Color colour, float grey)
    {
        for (float y = box.Y; y < box.Bottom; y += sprite.Size.Y)
            for (float x = box.X; x < box.Right; x += sprite.Size.X)
            {
                var size = Vector2.Min(sprite.Size, new Vector2(box.Right - x, box.Bottom - y));
                Sprite(sprite, new Box(x, y, size.X, size.Y), new Vector4(0, 0, size.X / sprite.Size.X, size.Y / sprite.Size.Y), colour, grey);
            }
    }

    /// <summary>Draws only a fraction of a sprite, without moving or stretching it.</summary>
    internal void PartialSprite(AtlasSprite sprite, Box box, FillDirection direction, float fraction, Color colour, float grey)
    {
        // Without its image, a radial fill is drawn like the others, which show the placeholder.
        if (direction is FillDirection.Clockwise or FillDirection.CounterClockwise && sprite.Texture is { } texture)
        {
            var size = new Vector2(texture.Width, texture.Height);
            var from = new Vector2(sprite.Area.X, sprite.Area.Y) / size;
            RadialFill(texture, new(Snap(box.X), Snap(box.Y)), new(Snap(box.Right), Snap(box.Bottom)),
                from, from + new Vector2(sprite.Area.Z, sprite.Area.W) / size, fraction, direction == FillDirection.Clockwise, Pack(colour), grey);
            return;
        }
        var part = direction switch
        {
            FillDirection.Left => new Vector4(1 - fraction, 0, fraction, 1),
            FillDirection.Up => new Vector4(0, 1 - fraction, 1, fraction),
            FillDirection.Down => new Vector4(0, 0, 1, fraction),
            _ => new Vector4(0, 0, fraction, 1),
        };
        if (fraction > 0)
            Sprite(sprite, new Box(box.X + part.X * box.Width, box.Y + part.Y * box.Height, part.Z * box.Width, part.W * box.Height), part, colour, grey);
    }

    /// <summary>Draws a placeholder for an image that could not be read.</summary>
    void MissingImage(Box box)
    {
        Fill(box, Palette.Tier4.WithAlpha(0.4f));
        Line([new(box.X, box.Y), new(box.Right, box.Bottom)], 1.5f, Palette.Tier4);
        Line([new(box.X, box.Bottom), new(box.Right, box.Y)], 1.5f, Palette.Tier4);
    }

    /// <summary>Draws an image, or a part of it, stretched to the box.</summary>
    /// <param name="part">Left, top, width and height as fractions of the image.</param>
    internal void Texture(object texture, Box box, Vector4 part, Color colour, float grey = 0) =>
        Quad(texture, new(Snap(box.X), Snap(box.Y)), new(Snap(box.Right), Snap(box.Bottom)),
            new(part.X, part.Y), new(part.X + part.Z, part.Y + part.W), Pack(colour), grey);
}
