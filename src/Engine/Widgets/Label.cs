using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Text with colour tags: <c>[RRGGBB]red[-] plain</c>. Without a width it is as wide as its text. With a width it wraps and
/// is as high as its lines; with a height as well it shrinks to fit, but not below 70 %. Its size is available immediately.
/// </summary>
public sealed class Label : Widget, IChecked
{
    readonly TextLayout layout = new();
    [Setting] string text = "";
    int languageVersion = -1;
    bool isLaidOut;
    Vector2 layoutSize;

    public Label() => Color = Palette.Bone;

    [Runtime]
    public string Text
    {
        get => Language.GetText(TextId, text);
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
    public bool Strikethrough { get; set => Set(ref field, value); }

    /// <summary>Whether to show brackets as text instead of colour tags, for what players have typed.</summary>
    public bool Plain { get; set => Set(ref field, value); }

    /// <summary>Number of characters to show, from the start; -1 shows all. The visible ones keep their positions.</summary>
    [Runtime]
    public int VisibleCharacters { get; set => Set(ref field, value); } = -1;

    /// <summary>Size of the lines. It exceeds the widget's size if the text is too long for it.</summary>
    public Vector2 TextSize => GetLayout(RequestedSize).Size;

    /// <summary>Number of characters without markup.</summary>
    public int CharacterCount => GetLayout(RequestedSize).Text.CharacterCount;

    /// <summary>
    /// Returns the text with a line break wherever it wraps, so that words do not jump to the next line
    /// while the text is revealed letter by letter.
    /// </summary>
    public string GetWrappedText()
    {
        var wrapped = GetLayout(RequestedSize);
        string fullText = Text;
        // Indices match only without colour tags, and if capitals have not changed the length.
        if (wrapped.Text.CharacterCount != fullText.Length)
            return fullText;
        foreach (var line in wrapped.Lines.Skip(1).Reverse())
        {
            if (line.First >= wrapped.Text.Count)
                continue;
            int start = wrapped.Text[line.First].CharacterIndex;
            if (fullText[start - 1] != '\n')
                fullText = fullText[start - 1] == ' ' ? $"{fullText[..(start - 1)]}\n{fullText[start..]}" : fullText.Insert(start, "\n");
        }
        return fullText;
    }

    /// <summary>Alignment of the lines, with <c>ByPivot</c> resolved.</summary>
    internal Align EffectiveAlign => Align != Align.ByPivot ? Align
        : Pivot.ToFraction().X switch { 0 => Align.Left, 1 => Align.Right, _ => Align.Center };

    /// <summary>Font size in units after the text has been shrunk to fit.</summary>
    internal float EffectiveFontSize => GetLayout(RequestedSize).Font.Size;

    /// <summary>
    /// Returns the position after this many characters, in the vertical centre of their
    /// line: from the top left corner, with y down.
    /// </summary>
    internal Vector2 GetPositionAfter(int characterCount)
    {
        var layout = GetLayout(RequestedSize);
        var (text, lines, font) = (layout.Text, layout.Lines, layout.Font);
        int line = lines.Count - 1;
        while (line > 0 && characterCount < (lines[line].First < text.Count ? text[lines[line].First].CharacterIndex : text.CharacterCount))
            line--;
        float length = 0;
        for (int i = lines[line].First; i < text.Count && text[i].CharacterIndex < characterCount; i++)
            length += text[i].Advance + layout.LetterSpacing;
        float space = Width - lines[line].Width * font.Size;
        float left = EffectiveAlign switch { Align.Center => space / 2, Align.Right => space, _ => 0 };
        float top = (Height - layout.Size.Y) * (1 - Pivot.ToFraction().Y);
        return new Vector2(left + length * font.Size, top + (line + 0.5f) * font.LineHeight);
    }

    public void Check(Action<string, string> report) => Language.Check(TextId, report);

    protected override void Repaint()
    {
        isLaidOut = false;
        base.Repaint();
    }

    TextLayout GetLayout(Vector2 maxSize)
    {
        if (isLaidOut && layoutSize == maxSize && languageVersion == Language.Version)
            return layout;
        (isLaidOut, layoutSize, languageVersion) = (true, maxSize, Language.Version);
        var font = FontSettings.Of(Style, FontSize);
        layout.SetText(Text, OnScene ? font.OnScene : font, maxSize, Plain);
        return layout;
    }

    // Rounded up to whole units, so that tiny differences in width do not move objects that are positioned by it.
    protected override Vector2 Measure(Vector2 requested)
    {
        var size = GetLayout(requested).Size;
        return new Vector2(requested.X > 0 ? requested.X : MathF.Ceiling(size.X), requested.Y > 0 ? requested.Y : MathF.Ceiling(size.Y));
    }

    protected internal override void Paint(Brush brush)
    {
        var text = GetLayout(RequestedSize);
        brush.Text(text, brush.Area, Color, EffectiveAlign, 1 - Pivot.ToFraction().Y, VisibleCharacters < 0 ? int.MaxValue : VisibleCharacters,
            Shadow ? Math.Max(1.5f, text.Font.Size * 0.06f) : 0);
        if (Strikethrough)
            brush.Fill(new Box(-3, Height / 2, Width + 6, 1.6f), Palette.Blood);
    }
}
