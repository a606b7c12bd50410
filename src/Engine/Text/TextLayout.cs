using System.Numerics;

namespace Morvane.Engine;

/// <summary>A text broken into lines for a box. It needs no window, so sizes are known at once.</summary>
sealed class TextLayout
{
    /// <summary>Text that is too long for its box shrinks so far and no further.</summary>
    internal const float SmallestScale = 0.7f;

    readonly List<TextLine> lines = [];

    public ShapedText Text { get; private set; } = ShapedText.Of("", Face.Body, false);

    /// <summary>As asked for, or smaller where the text had to shrink.</summary>
    public Lettering Lettering { get; private set; }

    /// <summary>What the lines take up, in units.</summary>
    public Vector2 Size { get; private set; }

    public IReadOnlyList<TextLine> Lines => lines;

    /// <summary>Distance from glyph to glyph as a share of the type's size.</summary>
    public float Track => Lettering.Track / Lettering.Size;

    /// <param name="box">Units. Without width it never wraps, without height it never shrinks but for a word that is too long.</param>
    public void Set(string text, Lettering lettering, Vector2 box = default, bool plain = false)
    {
        Text = ShapedText.Of(text, lettering.Face, lettering.Caps, plain);
        Lettering = lettering;
        float scale = 1;
        // A box for one line keeps one line for as long as it can.
        bool isLow = box.X > 0 && box.Y > 0 && MostLines(box.Y, 1) == 1;
        while (!Fits(box.X, scale, isLow ? 1 : MostLines(box.Y, scale)) && scale > SmallestScale)
            scale = Math.Max(SmallestScale, scale - 0.025f);
        Lettering = lettering.At(lettering.Size * scale);

        float width = 0;
        foreach (var line in lines)
            width = Math.Max(width, line.Width);
        Size = new Vector2(width, lines.Count) * new Vector2(Lettering.Size, Lettering.Leading);
    }

    bool Fits(float width, float scale, int most)
    {
        // Half a percent more: a box as wide as its text must not break it.
        float share = width > 0 ? width / (Lettering.Size * scale) * 1.005f : float.MaxValue;
        return (Text.Break(share, Track, lines) && lines.Count <= most)
            || (Text.HasPhrases && Text.Break(share, Track, lines, dense: true) && lines.Count <= most);
    }

    /// <summary>The first line needs little more than its capitals, so a box may be a bit lower than its lines.</summary>
    int MostLines(float height, float scale) =>
        height > 0 ? Math.Max(1, (int)(height / (Lettering.Leading * scale) + 0.15f)) : int.MaxValue;
}
