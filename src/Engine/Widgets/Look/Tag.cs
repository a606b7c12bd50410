using System.Numerics;

namespace Morvane.Engine;

/// <summary>A paper tag with two cut corners and an eyelet. Its colour is that of the paper.</summary>
public sealed class Tag : Widget, IChecked
{
    /// <summary>Units to the left and right of the title, from which the width of the tag is computed.</summary>
    const float TextLeft = 34, TextRight = 30;

    /// <summary>Units that stay free on the right if the tag has a fixed width and the title is long.</summary>
    const float MinTextRight = 12;

    [Setting] string text = "";

    public Tag() => Color = Palette.Bone;

    /// <summary>How much is cut off the corners, in units.</summary>
    public float Cut { get; set => Set(ref field, value); } = 12;

    public bool Eyelet { get; set => Set(ref field, value); } = true;

    /// <summary>Whether to draw fibres and stains, for tags larger than a button.</summary>
    public bool Grain { get; set => Set(ref field, value); }

    /// <summary>Whether the tag hangs: the top corners are cut, and the eyelet is at the top centre.</summary>
    public bool Hanging { get; set => Set(ref field, value); }

    public bool Shadow { get; set => Set(ref field, value); } = true;

    /// <summary>A title. Without a width the tag is as wide as the title needs.</summary>
    [Runtime]
    public string Text
    {
        get => Language.GetText(TextId, text);
        set
        {
            TextId = 0;
            Set(ref text, value);
        }
    }

    /// <summary>Shows the text of this id in the player's language; 0 for none.</summary>
    public int TextId { get; set => Set(ref field, value); }

    /// <summary>
    /// Start of the thread on which the tag hangs, in units to the right of the eyelet and above it. No thread at 0, 0.
    /// </summary>
    public Vector2 Thread { get; set => Set(ref field, value); }

    /// <summary>Position of the eyelet relative to the object. The tag swings around it.</summary>
    internal Vector2 EyeletPosition
    {
        get
        {
            var eyelet = GetEyeletPosition(new Box(0, 0, Width, Height));
            return new Vector2(eyelet.X, Height - eyelet.Y) - Pivot.ToFraction() * Size;
        }
    }

    protected internal override float PaintMargin => Math.Max(base.PaintMargin, Thread.Length());

    public void Check(Action<string, string> report) => Language.Check(TextId, report);

    Vector2 GetEyeletPosition(Box box) => Hanging ? new(box.Center.X, box.Y + 24) : new(box.X + Cut + 4, box.Center.Y);

    protected override Vector2 Measure(Vector2 requested) => new(
        requested.X > 0 || Text == ""
            ? requested.X
            : MathF.Ceiling(TextLeft + Brush.MeasureText(Text, TextStyle.Heading) + TextRight),
        requested.Y > 0 ? requested.Y : 44);

    private protected override void PrepareTextures()
    {
        if (Grain)
            PaperGrain.Prepare();
    }

    protected internal override void Paint(Brush brush)
    {
        var box = brush.Area;
        if (Shadow)
            brush.Shadow(box, Cut, Hanging);
        brush.Tag(box, Color, Cut, Hanging);
        if (Grain)
            brush.Grain(box, Color, Cut, Hanging);
        if (Eyelet)
            brush.Eyelet(GetEyeletPosition(box), Hanging ? 9 : Brush.GetEyeletRadius(box.Height), Color);
        if (Thread != Vector2.Zero)
            brush.Thread(GetEyeletPosition(box) + Thread * new Vector2(1, -1), GetEyeletPosition(box), 30, Palette.BoneShade);
        if (Text != "")
            brush.Text(Text, new Box(TextLeft, 0, box.Width - TextLeft - MinTextRight, box.Height), TextStyle.Heading, Palette.GetTextColour(Color));
    }
}
