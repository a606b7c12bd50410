namespace Morvane.Engine;

/// <summary>Font, size and spacing of a text.</summary>
/// <param name="Size">Font size in units.</param>
/// <param name="LetterSpacing">Letter spacing: extra distance between letters in units.</param>
/// <param name="Caps">Whether the text is written in capitals.</param>
/// <param name="Outline">Width of the dark outline in units.</param>
readonly record struct FontSettings(Face Face, float Size, float LetterSpacing = 0, bool Caps = false, float Outline = 0)
{
    /// <summary>Height of capital letters as a fraction of the font size. Text is centred vertically by it.</summary>
    public const float CapHeight = 0.714f;

    /// <summary>Line height in units.</summary>
    public float LineHeight => Size * (Face == Face.Body ? 1.36f : 1.15f);

    /// <summary>The same font with an outline, for text over the 3D scene.</summary>
    public FontSettings OnScene => this with { Outline = Math.Max(1.2f, Size * 0.07f) };

    /// <summary>The same font in another size, with spacing and outline scaled to match.</summary>
    public FontSettings WithSize(float size) => this with { Size = size, LetterSpacing = LetterSpacing * size / Size, Outline = Outline * size / Size };

    public static FontSettings Of(TextStyle style) => style switch
    {
        TextStyle.Display => new(Face.Head, 56, Caps: true),
        TextStyle.Title => new(Face.Head, 34, LetterSpacing: 0.2f, Caps: true),
        TextStyle.Heading => new(Face.Head, 22, LetterSpacing: 0.3f, Caps: true),
        TextStyle.Button => new(Face.Head, 18, LetterSpacing: 0.5f, Caps: true),
        TextStyle.Number => new(Face.Head, 20),
        TextStyle.Caption => new(Face.Label, 13, LetterSpacing: 0.8f, Caps: true),
        _ => new(Face.Body, 15),
    };

    /// <summary>The style in the given font size, or in its own if that is 0.</summary>
    public static FontSettings Of(TextStyle style, float size) => size > 0 ? Of(style).WithSize(size) : Of(style);
}
