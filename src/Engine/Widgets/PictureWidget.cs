using System.Numerics;

namespace Morvane.Engine;

/// <summary>Shows an image or a part of it. Without a size it takes that of the image, at two pixels per unit.</summary>
public sealed class PictureWidget : Widget
{
    public Picture? Picture { get; set => Set(ref field, value); }

    /// <summary>The visible part of the image: left, top, width and height as fractions of it.</summary>
    public Vector4 Part { get; set => Set(ref field, value); } = new(0, 0, 1, 1);

    /// <summary>Whether to fill the widget without distorting the image, by cropping what does not fit.</summary>
    public bool Cover { get; set => Set(ref field, value); }

    /// <summary>Which part stays visible when the sides are cropped: 0 the left, 0.5 the centre, 1 the right.</summary>
    public float Keeps { get; set => Set(ref field, value); } = 0.5f;

    /// <summary>How much the image is desaturated, 0 to 1.</summary>
    public float Grey { get; set => Set(ref field, Math.Clamp(value, 0, 1)); }

    protected override Vector2 Fit(Vector2 asked)
    {
        if (Picture == null)
            return asked;
        var own = new Vector2(Picture.Width * Part.Z, Picture.Height * Part.W) / 2;
        return asked.X > 0 ? new Vector2(asked.X, asked.X * own.Y / own.X)
            : asked.Y > 0 ? new Vector2(asked.Y * own.X / own.Y, asked.Y) : own;
    }

    private protected override void PreparePictures() => Picture?.Prepare();

    protected internal override void Paint(Brush brush)
    {
        if (Picture == null)
            return;
        var part = Cover ? Crop(Picture) : Part;
        // Images drawn by cameras are upside down.
        if (Picture is CameraPicture)
            part = new Vector4(part.X, 1 - part.Y, part.Z, -part.W);
        brush.Picture(Picture, brush.Area, part, Color, Grey);
    }

    Vector4 Crop(Picture picture)
    {
        float shape = Size.X / Size.Y, own = picture.Width * Part.Z / (picture.Height * Part.W);
        var fraction = own > shape ? new Vector2(shape / own, 1) : new Vector2(1, own / shape);
        var (width, height) = (Part.Z * fraction.X, Part.W * fraction.Y);
        return new Vector4(Part.X + (Part.Z - width) * Keeps, Part.Y + (Part.W - height) / 2, width, height);
    }
}
