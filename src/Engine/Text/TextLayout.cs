using System.Numerics;

namespace Morvane.Engine;

/// <summary>Breaks a text into lines that fit a box. It needs no window, so sizes are available immediately.</summary>
sealed class TextLayout
{
    /// <summary>Minimum scale to which text shrinks to fit its box.</summary>
    internal const float SmallestScale = 0.7f;

    readonly List<TextLine> lines = [];

    public ShapedText Text { get; private set; } = ShapedText.Of("", Face.Body, false);

    /// <summary>The requested font, in a smaller size if the text had to shrink.</summary>
    public Lettering Lettering { get; private set; }

    /// <summary>Size of all lines together in units.</summary>
    public Vector2 Size { get; private set; }

    public IReadOnlyList<TextLine> Lines => lines;

    /// <summary>Letter spacing as a fraction of the font size.</summary>
    public float Track => Lettering.Track / Lettering.Size;

    /// <param name="box">
    /// Size in units. Without a width the text never wraps. Without a height it shrinks only if a word is too long.
    /// </param>
    public void Set(string text, Lettering lettering, Vector2 box = default, bool plain = false)
    {
        Text = ShapedText.Of(text, lettering.Face, lettering.Caps, plain);
        Lettering = lettering;
        float scale = 1;
        // If the box is only one line high, the text shrinks as far as possible before it wraps.
        bool isLow = box.X > 0 && box.Y > 0 && GetMaxLines(box.Y, 1) == 1;
        while (!Fits(box.X, scale, isLow ? 1 : GetMaxLines(box.Y, scale)) && scale > SmallestScale)
            scale = Math.Max(SmallestScale, scale - 0.025f);
        Lettering = lettering.At(lettering.Size * scale);

        float width = 0;
        foreach (var line in lines)
            width = Math.Max(width, line.Width);
        Size = new Vector2(width, lines.Count) * new Vector2(Lettering.Size, Lettering.Leading);
    }

    bool Fits(float width, float scale, int most)
    {
        // 0.5 % tolerance, so that a box exactly as wide as its text does not wrap it.
        float ems = width > 0 ? width / (Lettering.Size * scale) * 1.005f : float.MaxValue;
        return (Text.Break(ems, Track, lines) && lines.Count <= most)
            || (Text.HasPhrases && Text.Break(ems, Track, lines, dense: true) && lines.Count <= most);
    }

    /// <summary>
    /// Returns how many lines fit. The box may be a little too low for them, because the first line needs
    /// little more than the height of its capitals.
    /// </summary>
    int GetMaxLines(float height, float scale) =>
        height > 0 ? Math.Max(1, (int)(height / (Lettering.Leading * scale) + 0.15f)) : int.MaxValue;
}
