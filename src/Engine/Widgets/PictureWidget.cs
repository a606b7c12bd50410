using System.Numerics;

namespace Morvane.Engine;

/// <summary>Shows a whole picture or a part of it. Without a size it takes that of the picture, two pixels a unit.</summary>
public sealed class PictureWidget : Widget
{
    public Picture? Picture { get; set => Set(ref field, value); }

    /// <summary>The part of the picture that is shown: left, top, width and height as shares of it.</summary>
    public Vector4 Part { get; set => Set(ref field, value); } = new(0, 0, 1, 1);

    /// <summary>Fills the widget without changing the picture's shape: what does not fit in is cut off.</summary>
    public bool Cover { get; set => Set(ref field, value); }

    /// <summary>What a widget that is too narrow for the picture still shows of it: 0 the left side, 0.5 the middle, 1 the right side.</summary>
    public float Keeps { get; set => Set(ref field, value); } = 0.5f;

    /// <summary>How much of its colour is taken away, 0 to 1.</summary>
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
        var part = Cover ? Cut(Picture) : Part;
        // What a camera has drawn stands on its head.
        if (Picture is CameraPicture)
            part = new Vector4(part.X, 1 - part.Y, part.Z, -part.W);
        brush.Picture(Picture, brush.Area, part, Color, Grey);
    }

    Vector4 Cut(Picture picture)
    {
        float shape = Size.X / Size.Y, own = picture.Width * Part.Z / (picture.Height * Part.W);
        var share = own > shape ? new Vector2(shape / own, 1) : new Vector2(1, own / shape);
        var (width, height) = (Part.Z * share.X, Part.W * share.Y);
        return new Vector4(Part.X + (Part.Z - width) * Keeps, Part.Y + (Part.W - height) / 2, width, height);
    }
}
