using System.Numerics;

namespace Morvane.Engine;

/// <summary>Shows an image or a part of it. Without a size it takes that of the image, at two pixels per unit.</summary>
public sealed class PictureWidget : Widget
{
    public Texture? Picture { get; set => Set(ref field, value); }

    /// <summary>The visible part of the image: left, top, width and height as fractions of it.</summary>
    public Vector4 Part { get; set => Set(ref field, value); } = new(0, 0, 1, 1);

    /// <summary>Whether to fill the widget without distorting the image, by cropping what does not fit.</summary>
    public bool Cover { get; set => Set(ref field, value); }

    /// <summary>Which part stays visible when the sides are cropped: 0 the left, 0.5 the centre, 1 the right.</summary>
    public float CropPosition { get; set => Set(ref field, value); } = 0.5f;

    /// <summary>How much the image is desaturated, 0 to 1.</summary>
    public float Grey { get; set => Set(ref field, Math.Clamp(value, 0, 1)); }

    protected override Vector2 Measure(Vector2 requested)
    {
        if (Picture == null)
            return requested;
        var naturalSize = new Vector2(Picture.Width * Part.Z, Picture.Height * Part.W) / 2;
        return requested.X > 0 ? new Vector2(requested.X, requested.X * naturalSize.Y / naturalSize.X)
            : requested.Y > 0 ? new Vector2(requested.Y * naturalSize.X / naturalSize.Y, requested.Y) : naturalSize;
    }

    private protected override void PrepareTextures() => Picture?.Prepare();

    protected internal override void Paint(Brush brush)
    {
        if (Picture == null)
            return;
        var part = Cover ? Crop(Picture) : Part;
        // Images drawn by cameras are upside down.
        if (Picture is RenderTexture)
            part = new Vector4(part.X, 1 - part.Y, part.Z, -part.W);
        brush.Texture(Picture, brush.Area, part, Color, Grey);
    }

    Vector4 Crop(Texture texture)
    {
        float aspect = Size.X / Size.Y, textureAspect = texture.Width * Part.Z / (texture.Height * Part.W);
        var fraction = textureAspect > aspect ? new Vector2(aspect / textureAspect, 1) : new Vector2(1, textureAspect / aspect);
        var (width, height) = (Part.Z * fraction.X, Part.W * fraction.Y);
        return new Vector4(Part.X + (Part.Z - width) * CropPosition, Part.Y + (Part.W - height) / 2, width, height);
    }
}
