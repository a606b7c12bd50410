using System.Numerics;

namespace Morvane.Engine;

/// <summary>A paper tag with two cut corners and an eyelet. Its colour is that of the paper.</summary>
public sealed class Tag : Widget, IChecked
{
    const float TextLeft = 34, TextRight = 30;

    [Setting] string text = "";

    public Tag() => Color = Ink.Bone;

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
        get => Language.Find(TextId, text);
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
    internal Vector2 Hole
    {
        get
        {
            var hole = GetHolePosition(new Box(0, 0, Width, Height));
            return new Vector2(hole.X, Height - hole.Y) - Pivot.ToFraction() * Size;
        }
    }

    protected internal override float Reach => Math.Max(base.Reach, Thread.Length());

    public void Check(Action<string, string> report) => Language.Check(TextId, report);

    Vector2 GetHolePosition(Box box) => Hanging ? new(box.Middle.X, box.Y + 24) : new(box.X + Cut + 4, box.Middle.Y);

    protected override Vector2 Fit(Vector2 asked) => new(
        asked.X > 0 || Text == "" ? asked.X : MathF.Ceiling(TextLeft + Brush.Length(Text, TextStyle.Heading) + TextRight), asked.Y > 0 ? asked.Y : 44);

    private protected override void PreparePictures()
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
            brush.Eyelet(GetHolePosition(box), Hanging ? 9 : Math.Min(5, box.Height * 0.105f), Color);
        if (Thread != Vector2.Zero)
            brush.Thread(GetHolePosition(box) + Thread * new Vector2(1, -1), GetHolePosition(box), 30, Ink.BoneShade);
        if (Text != "")
            brush.Text(Text, new Box(TextLeft, 0, box.Width - TextLeft - 12, box.Height), TextStyle.Heading, Ink.On(Color));
    }
}
