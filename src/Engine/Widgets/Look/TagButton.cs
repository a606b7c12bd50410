using System.Numerics;

namespace Morvane.Engine;

/// <summary>The standard button: a tag with a thick bottom edge, in the colour of its kind. Heights are 34, 44 and 56.</summary>
public sealed class TagButton : LabelledButton
{
    /// <summary>Units by which the button moves down when pressed.</summary>
    const float Depression = 3;

    /// <summary>Units between the text and the price.</summary>
    const float Gap = 10;

    public ButtonKind Kind { get; set => Set(ref field, value); } = ButtonKind.Steel;

    public string Icon { get; set => Set(ref field, value); } = "";

    /// <summary>Price in the currency of the kind, shown on the right.</summary>
    public string Price { get; set => Set(ref field, value); } = "";

    bool isTooHigh;

    string Money => Kind == ButtonKind.Gold ? "gold" : "cash";

    internal override string Sound => Kind is ButtonKind.Steel or ButtonKind.Danger ? base.Sound : "Sound/UI/Click_Ok_0001";

    protected override Vector2 Fit(Vector2 asked) => new(asked.X > 0 ? asked.X : 180, asked.Y > 0 ? asked.Y : 44);

    protected internal override void OnCreated() => SceneObject.GetOrAddComponent<Button>();

    /// <summary>Checked each frame, because the player's money can change while the price is shown.</summary>
    protected internal override void OnFrame()
    {
        if (Price != "")
            Set(ref isTooHigh, Kind is ButtonKind.Gold or ButtonKind.Cash && Prices.IsTooHigh(Money, Price));
    }

    protected internal override void Paint(Brush brush)
    {
        bool isSmall = Height < 40, isPaper = Kind is ButtonKind.Go or ButtonKind.Paper or ButtonKind.Gold or ButtonKind.Cash;
        float cut = isSmall ? 7 : 10;
        var (fill, ink) = Colours();
        var face = new Box(0, Press * Depression, Width, Height - Depression);
        float edge = IsDisabled ? 0 : (isSmall ? 2 : Depression) * (1 - Press);
        if (edge > 0)
            brush.Tag(face with { Y = face.Y + edge }, Color.Lerp(fill, Color.Black, 0.52f), cut);
        brush.Tag(face, fill, cut);
        bool hasEyelet = isPaper && !isSmall;
        if (hasEyelet && !IsDisabled)
            brush.Eyelet(new Vector2(cut + 4, face.Middle.Y), Math.Min(5, face.Height * 0.105f), fill);

        float side = cut + (hasEyelet ? 18 : 4);
        float size = isSmall ? 15 : Math.Min(26, Height * 0.4f);
        Write(brush, face, new Box(side, face.Y, Width - side - 12, face.Height), size, cut, ink);
    }

    (Color Fill, Color Ink) Colours()
    {
        if (IsDisabled)
            return (Ink.Slate, Ink.Fog.WithAlpha(0.55f));
        var (fill, ink, light) = Kind switch
        {
            ButtonKind.Go => (Ink.HiVis, Ink.Print, 0.35f),
            ButtonKind.Paper => (Ink.Bone, Ink.Print, 0.35f),
            ButtonKind.Gold => (Ink.Gold, Ink.Print, 0.35f),
            ButtonKind.Cash => (Ink.Cash, Ink.Print, 0.35f),
            ButtonKind.Danger => (Color.Lerp(Ink.Slate, Ink.Blood, 0.12f), Ink.Blood, 0.12f),
            _ => (Ink.Steel, Ink.Bone, 0.12f),
        };
        fill = Color.Lerp(fill, Color.White, light * Hover * (1 - Press));
        return (Color.Lerp(fill, Color.Black, 0.14f * Press), ink);
    }

    /// <summary>Returns the font size of the price. A long price shrinks before the text beside it has to wrap.</summary>
    float PriceSize(string text, float room, float size)
    {
        float left = room - Gap - Brush.Length(text, TextStyle.Button, size) * TextLayout.SmallestScale;
        return size * Math.Clamp(left / Brush.AmountLength(Price, size), TextLayout.SmallestScale, 1);
    }

    void Write(Brush brush, Box face, Box room, float size, float cut, Color ink)
    {
        string text = Text;
        if (Price != "")
        {
            float price = text == "" ? size : PriceSize(text, room.Width, size);
            float width = Brush.AmountLength(Price, price), sign = text == "" && Icon != "" ? size * 1.5f : 0;
            float left = text == "" ? room.Middle.X - (width - sign) / 2 : room.Right - width;
            if (sign > 0)
                brush.Icon(Icon, new Box(left - sign, room.Middle.Y - size * 0.55f, size * 1.1f, size * 1.1f), ink);
            brush.Amount(Money, Price, new Vector2(left, room.Middle.Y), price, ink, isTooHigh && !IsDisabled ? Ink.BloodPrint : ink);
            if (text != "")
                WriteText(brush, text, room with { Width = room.Width - width - Gap }, size, ink);
            return;
        }
        float icon = Icon == "" ? 0 : size * 1.25f + (text == "" ? 0 : 8);
        float whole = text == "" ? 0 : Brush.Length(text, TextStyle.Button, size), length = Math.Min(whole, room.Width - icon);
        // Centred on the whole button, as long as the eyelet leaves enough space.
        float start = Math.Max(room.X, face.Middle.X + cut / 4 - (icon + length) / 2);
        if (Icon != "")
            brush.Icon(Icon, new Box(start, room.Middle.Y - size * 0.62f, size * 1.25f, size * 1.25f), ink);
        if (text != "")
            WriteText(brush, text, room with { X = start + icon, Width = length }, size, ink);
    }

    /// <summary>Draws the text in a box of one line if it fits after shrinking, so that it shrinks before it wraps.</summary>
    static void WriteText(Brush brush, string text, Box room, float size, Color ink)
    {
        const float Rounding = 0.01f;
        bool isLine = room.Width + Rounding >= Brush.Length(text, TextStyle.Button, size) * TextLayout.SmallestScale;
        float height = isLine ? size : room.Height;
        brush.Text(text, room with { Y = room.Middle.Y - height / 2, Height = height }, TextStyle.Button, ink, Align.Left, size);
    }
}
