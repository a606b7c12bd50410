using System.Numerics;

namespace Morvane.Engine;

/// <summary>The standard button: a tag with a thick bottom edge, in the colour of its kind. Heights are 34, 44 and 56.</summary>
public sealed class TagButton : LabelledButton
{
    /// <summary>Units by which the button moves down when pressed.</summary>
    const float PressDepth = 3;

    /// <summary>Units between the text and the price.</summary>
    const float Gap = 10;

    public ButtonKind Kind { get; set => Set(ref field, value); } = ButtonKind.Steel;

    public string Icon { get; set => Set(ref field, value); } = "";

    /// <summary>Price in the currency of the kind, shown on the right.</summary>
    public string Price { get; set => Set(ref field, value); } = "";

    bool isPriceTooHigh;

    string Currency => Kind == ButtonKind.Gold ? "gold" : "cash";

    internal override string Sound => Kind is ButtonKind.Steel or ButtonKind.Danger ? base.Sound : "Sound/UI/Click_Ok_0001";

    protected override Vector2 Measure(Vector2 requested) => new(requested.X > 0 ? requested.X : 180, requested.Y > 0 ? requested.Y : 44);

    protected internal override void OnCreated() => SceneObject.GetOrAddComponent<Button>();

    /// <summary>Checked each frame, because the player's money can change while the price is shown.</summary>
    protected internal override void OnFrame()
    {
        if (Price != "")
            Set(ref isPriceTooHigh, Kind is ButtonKind.Gold or ButtonKind.Cash && Prices.IsTooHigh(Currency, Price));
    }

    protected internal override void Paint(Brush brush)
    {
        bool isSmall = Height < 40, isPaper = Kind is ButtonKind.Go or ButtonKind.Paper or ButtonKind.Gold or ButtonKind.Cash;
        float cut = isSmall ? 7 : 10;
        var (fill, ink) = GetColours();
        var face = new Box(0, Press * PressDepth, Width, Height - PressDepth);
        float edge = IsDisabled ? 0 : (isSmall ? 2 : PressDepth) * (1 - Press);
        if (edge > 0)
            brush.Tag(face with { Y = face.Y + edge }, Color.Lerp(fill, Color.Black, 0.52f), cut);
        brush.Tag(face, fill, cut);
        bool hasEyelet = isPaper && !isSmall;
        if (hasEyelet && !IsDisabled)
            brush.Eyelet(new Vector2(cut + 4, face.Center.Y), Brush.GetEyeletRadius(face.Height), fill);

        float side = cut + (hasEyelet ? 18 : 4);
        float size = isSmall ? 15 : Math.Min(26, Height * 0.4f);
        DrawContent(brush, face, new Box(side, face.Y, Width - side - 12, face.Height), size, cut, ink);
    }

    (Color Fill, Color Ink) GetColours()
    {
        if (IsDisabled)
            return (Palette.Slate, Palette.Fog.WithAlpha(0.55f));
        var (fill, ink, light) = Kind switch
        {
            ButtonKind.Go => (Palette.HiVis, Palette.Print, 0.35f),
            ButtonKind.Paper => (Palette.Bone, Palette.Print, 0.35f),
            ButtonKind.Gold => (Palette.Gold, Palette.Print, 0.35f),
            ButtonKind.Cash => (Palette.Cash, Palette.Print, 0.35f),
            ButtonKind.Danger => (Color.Lerp(Palette.Slate, Palette.Blood, 0.12f), Palette.Blood, 0.12f),
            _ => (Palette.Steel, Palette.Bone, 0.12f),
        };
        fill = Color.Lerp(fill, Color.White, light * Hover * (1 - Press));
        return (Color.Lerp(fill, Color.Black, 0.14f * Press), ink);
    }

    /// <summary>Returns the font size of the price. A long price shrinks before the text beside it has to wrap.</summary>
    float GetPriceSize(string text, float width, float size)
    {
        float priceWidth = width - Gap - Brush.MeasureText(text, TextStyle.Button, size) * TextLayout.MinScale;
        return size * Math.Clamp(priceWidth / Brush.MeasureAmount(Price, size), TextLayout.MinScale, 1);
    }

    void DrawContent(Brush brush, Box face, Box area, float size, float cut, Color ink)
    {
        string text = Text;
        if (Price != "")
        {
            float priceSize = text == "" ? size : GetPriceSize(text, area.Width, size);
            float width = Brush.MeasureAmount(Price, priceSize), iconWidth = text == "" && Icon != "" ? size * 1.5f : 0;
            float left = text == "" ? area.Center.X - (width - iconWidth) / 2 : area.Right - width;
            if (iconWidth > 0)
                brush.Icon(Icon, new Box(left - iconWidth, area.Center.Y - size * 0.55f, size * 1.1f, size * 1.1f), ink);
            brush.Amount(Currency, Price, new Vector2(left, area.Center.Y), priceSize, ink, isPriceTooHigh && !IsDisabled ? Palette.BloodPrint : ink);
            if (text != "")
                DrawText(brush, text, area with { Width = area.Width - width - Gap }, size, ink);
            return;
        }
        float iconSpace = Icon == "" ? 0 : size * 1.25f + (text == "" ? 0 : 8);
        float textWidth = text == "" ? 0 : Brush.MeasureText(text, TextStyle.Button, size), shownWidth = Math.Min(textWidth, area.Width - iconSpace);
        // Centred on the whole button, as long as the eyelet leaves enough space.
        float start = Math.Max(area.X, face.Center.X + cut / 4 - (iconSpace + shownWidth) / 2);
        if (Icon != "")
            brush.Icon(Icon, new Box(start, area.Center.Y - size * 0.62f, size * 1.25f, size * 1.25f), ink);
        if (text != "")
            DrawText(brush, text, area with { X = start + iconSpace, Width = shownWidth }, size, ink);
    }

    /// <summary>Draws the text in a box of one line if it fits after shrinking, so that it shrinks before it wraps.</summary>
    static void DrawText(Brush brush, string text, Box area, float size, Color ink)
    {
        const float Rounding = 0.01f;
        bool isLine = area.Width + Rounding >= Brush.MeasureText(text, TextStyle.Button, size) * TextLayout.MinScale;
        float height = isLine ? size : area.Height;
        brush.Text(text, area with { Y = area.Center.Y - height / 2, Height = height }, TextStyle.Button, ink, Align.Left, size);
    }
}
