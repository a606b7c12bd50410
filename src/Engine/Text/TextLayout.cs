using System.Numerics;

namespace Morvane.Engine;

/// <summary>Breaks a text into lines that fit a box. It needs no window, so sizes are available immediately.</summary>
sealed class TextLayout
{
    /// <summary>Minimum scale to which text shrinks to fit its box.</summary>
    internal const float MinScale = 0.7f;

    readonly List<TextLine> lines = [];

    public ShapedText Text { get; private set; } = ShapedText.Of("", Face.Body, caps: false);

    /// <summary>The requested font, in a smaller size if the text had to shrink.</summary>
    public FontSettings Font { get; private set; }

    /// <summary>Size of all lines together in units.</summary>
    public Vector2 Size { get; private set; }

    public IReadOnlyList<TextLine> Lines => lines;

    /// <summary>Letter spacing as a fraction of the font size.</summary>
    public float LetterSpacing => Font.LetterSpacing / Font.Size;

    /// <param name="box">
    /// Size in units. Without a width the text never wraps. Without a height it shrinks only if a word is too long.
    /// </param>
    public void SetText(string text, FontSettings font, Vector2 box = default, bool plain = false)
    {
        Text = ShapedText.Of(text, font.Face, font.Caps, plain);
        Font = font;
        float scale = 1;
        // If the box is only one line high, the text shrinks as far as possible before it wraps.
        bool isSingleLine = box.X > 0 && box.Y > 0 && GetMaxLines(box.Y, 1) == 1;
        while (!Fits(box.X, scale, isSingleLine ? 1 : GetMaxLines(box.Y, scale)) && scale > MinScale)
            scale = Math.Max(MinScale, scale - 0.025f);
        Font = font.WithSize(font.Size * scale);

        float width = 0;
        foreach (var line in lines)
            width = Math.Max(width, line.Width);
        Size = new Vector2(width, lines.Count) * new Vector2(Font.Size, Font.LineHeight);
    }

    bool Fits(float width, float scale, int maxLines)
    {
        // 0.5 % tolerance, so that a box exactly as wide as its text does not wrap it.
        float ems = width > 0 ? width / (Font.Size * scale) * 1.005f : float.MaxValue;
        return (Text.BreakIntoLines(ems, LetterSpacing, lines) && lines.Count <= maxLines)
            || (Text.HasPhrases && Text.BreakIntoLines(ems, LetterSpacing, lines, splitPhrases: true) && lines.Count <= maxLines);
    }

    /// <summary>
    /// Returns how many lines fit. The box may be a little too low for them, because the first line needs
    /// little more than the height of its capitals.
    /// </summary>
    int GetMaxLines(float height, float scale) =>
        height > 0 ? Math.Max(1, (int)(height / (Font.LineHeight * scale) + 0.15f)) : int.MaxValue;
}
