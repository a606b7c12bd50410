using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Text with colour tags: <c>[RRGGBB]red[-] plain</c>. Without a width it is as wide as its text. With a width it wraps and
/// is as high as its lines; with a height as well it shrinks to fit, to 70 % at most. Its size is available immediately.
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

    /// <summary>Shows the text of this id in the player's language, and follows changes of the language; 0 for none.</summary>
    public int TextId { get; set => Set(ref field, value); }

    public TextStyle Style { get; set => Set(ref field, value); } = TextStyle.Body;

    /// <summary>Font size in units; 0 for that of the style.</summary>
    public float FontSize { get; set => Set(ref field, value); }

    public Align Align { get; set => Set(ref field, value); }

    /// <summary>Whether the text is over the 3D scene, where it needs a dark outline.</summary>
    public bool OnScene { get; set => Set(ref field, value); }

    public bool Shadow { get; set => Set(ref field, value); }

    /// <summary>Whether the text is crossed out, as old prices are.</summary>
    public bool Struck { get; set => Set(ref field, value); }

    /// <summary>Whether to show brackets as text instead of colour tags, for what players have typed.</summary>
    public bool Plain { get; set => Set(ref field, value); }

    /// <summary>Number of characters to show, from the start; -1 shows all. The visible ones keep their positions.</summary>
    [Runtime]
    public int VisibleLetters { get; set => Set(ref field, value); } = -1;

    /// <summary>Size of the lines. It exceeds the widget's size if the text is too long for it.</summary>
    public Vector2 TextSize => Layout(Asked).Size;

    /// <summary>Number of characters without markup.</summary>
    public int LetterCount => Layout(Asked).Text.Letters;

    /// <summary>
    /// Returns the text with a line break wherever it wraps, so that words do not jump to the next line
    /// while the text is revealed letter by letter.
    /// </summary>
    public string WrappedText()
    {
        var shown = Layout(Asked);
        string whole = Text;
        // Indices match only without colour tags, and if capitals have not changed the length.
        if (shown.Text.Letters != whole.Length)
            return whole;
        foreach (var line in shown.Lines.Skip(1).Reverse())
            if (line.First < shown.Text.Count && shown.Text[line.First].Letter is var start && whole[start - 1] != '\n')
                whole = whole[start - 1] == ' ' ? $"{whole[..(start - 1)]}\n{whole[start..]}" : whole.Insert(start, "\n");
        return whole;
    }

    /// <summary>Alignment of the lines, with <c>ByPivot</c> resolved.</summary>
    internal Align ShownAlign => Align != Align.ByPivot ? Align
        : Pivot.ToFraction().X switch { 0 => Align.Left, 1 => Align.Right, _ => Align.Center };

    /// <summary>Font size in units after the text has been shrunk to fit.</summary>
    internal float ShownFontSize => Layout(Asked).Lettering.Size;

    /// <summary>
    /// Returns the position after this many characters, in the vertical centre of their
    /// line: from the top left corner, with y down.
    /// </summary>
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
        float top = (Height - layout.Size.Y) * (1 - Pivot.ToFraction().Y);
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

    // Whole units, so that objects centred by a label's width get the same positions in every language.
    protected override Vector2 Fit(Vector2 asked)
    {
        var size = Layout(asked).Size;
        return new Vector2(asked.X > 0 ? asked.X : MathF.Ceiling(size.X), asked.Y > 0 ? asked.Y : MathF.Ceiling(size.Y));
    }

    protected internal override void Paint(Brush brush)
    {
        var text = Layout(Asked);
        brush.Text(text, brush.Area, Color, ShownAlign, 1 - Pivot.ToFraction().Y, VisibleLetters < 0 ? int.MaxValue : VisibleLetters,
            Shadow ? Math.Max(1.5f, text.Lettering.Size * 0.06f) : 0);
        if (Struck)
            brush.Fill(new Box(-3, Height / 2, Width + 6, 1.6f), Ink.Blood);
    }
}
