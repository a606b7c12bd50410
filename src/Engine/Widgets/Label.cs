using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Text with colour markup: <c>[RRGGBB]red[-] plain</c>. Without width it is as wide as its text. With a width it wraps and is
/// as high as its lines; with a height as well it shrinks to fit, to 70 % at most. Its size is known at once.
/// </summary>
public sealed class Label : Widget, IChecked
{
    readonly TextLayout layout = new();
    [Setting] string text = "";
    int language = -1;
    bool isLaidOut;
    Vector2 box;

    public Label() => Color = Ink.Bone;

    [Runtime]
    public string Text
    {
        get => Language.Find(TextId, text);
        set
        {
            TextId = 0;
            Set(ref text, value ?? "");
        }
    }

    /// <summary>Shows the text of this id in the player's language, also after a change of it; 0 for none.</summary>
    public int TextId { get; set => Set(ref field, value); }

    public TextStyle Style { get; set => Set(ref field, value); } = TextStyle.Body;

    /// <summary>Units; 0 takes that of the style.</summary>
    public float FontSize { get; set => Set(ref field, value); }

    public Align Align { get; set => Set(ref field, value); }

    /// <summary>Text on the 3D picture has a dark outline.</summary>
    public bool OnScene { get; set => Set(ref field, value); }

    public bool Shadow { get; set => Set(ref field, value); }

    /// <summary>Crossed out, as old prices are.</summary>
    public bool Struck { get; set => Set(ref field, value); }

    /// <summary>Shows brackets as they are written, for what players have typed.</summary>
    public bool Plain { get; set => Set(ref field, value); }

    /// <summary>Shows only so many letters from the start, without moving them; -1 shows all.</summary>
    [Runtime]
    public int VisibleLetters { get; set => Set(ref field, value); } = -1;

    /// <summary>What the lines take up, which is more than the widget's size where a text is too long for it.</summary>
    public Vector2 TextSize => Layout(Asked).Size;

    /// <summary>How many letters the text has without its markup.</summary>
    public int LetterCount => Layout(Asked).Text.Letters;

    /// <summary>The text with a line end wherever a line is full, so that what comes letter by letter never jumps to the next one.</summary>
    public string WrappedText()
    {
        var shown = Layout(Asked);
        string whole = Text;
        // Marks are no letters, and capitals may be more.
        if (shown.Text.Letters != whole.Length)
            return whole;
        foreach (var line in shown.Lines.Skip(1).Reverse())
            if (line.First < shown.Text.Count && shown.Text[line.First].Letter is var start && whole[start - 1] != '\n')
                whole = whole[start - 1] == ' ' ? $"{whole[..(start - 1)]}\n{whole[start..]}" : whole.Insert(start, "\n");
        return whole;
    }

    /// <summary>The side to which the lines are set.</summary>
    internal Align ShownAlign => Align != Align.ByPivot ? Align
        : Pivot.Share().X switch { 0 => Align.Left, 1 => Align.Right, _ => Align.Center };

    /// <summary>Height of the type as it is written, in units.</summary>
    internal float ShownFontSize => Layout(Asked).Lettering.Size;

    /// <summary>Where the next letter after so many stands: from the upper left corner, y down, in the middle of its line.</summary>
    internal Vector2 PlaceAfter(int letters)
    {
        var layout = Layout(Asked);
        var (text, lines, type) = (layout.Text, layout.Lines, layout.Lettering);
        int line = lines.Count - 1;
        while (line > 0 && letters < (lines[line].First < text.Count ? text[lines[line].First].Letter : text.Letters))
            line--;
        float length = 0;
        for (int i = lines[line].First; i < text.Count && text[i].Letter < letters; i++)
            length += text[i].Advance + layout.Track;
        float room = Width - lines[line].Width * type.Size;
        float left = ShownAlign switch { Align.Center => room / 2, Align.Right => room, _ => 0 };
        float top = (Height - layout.Size.Y) * (1 - Pivot.Share().Y);
        return new Vector2(left + length * type.Size, top + (line + 0.5f) * type.Leading);
    }

    public void Check(Action<string, string> report) => Language.Check(TextId, report);

    protected override void Repaint()
    {
        isLaidOut = false;
        base.Repaint();
    }

    TextLayout Layout(Vector2 room)
    {
        if (isLaidOut && box == room && language == Language.Version)
            return layout;
        (isLaidOut, box, language) = (true, room, Language.Version);
        var lettering = Lettering.Of(Style, FontSize);
        layout.Set(Text, OnScene ? lettering.OnScene : lettering, room, Plain);
        return layout;
    }

    // Whole units, so that what is centred by a label's width falls on the same places in every language.
    protected override Vector2 Fit(Vector2 asked)
    {
        var size = Layout(asked).Size;
        return new Vector2(asked.X > 0 ? asked.X : MathF.Ceiling(size.X), asked.Y > 0 ? asked.Y : MathF.Ceiling(size.Y));
    }

    protected internal override void Paint(Brush brush)
    {
        var text = Layout(Asked);
        brush.Text(text, brush.Area, Color, ShownAlign, 1 - Pivot.Share().Y, VisibleLetters < 0 ? int.MaxValue : VisibleLetters,
            Shadow ? Math.Max(1.5f, text.Lettering.Size * 0.06f) : 0);
        if (Struck)
            brush.Fill(new Box(-3, Height / 2, Width + 6, 1.6f), Ink.Blood);
    }
}
