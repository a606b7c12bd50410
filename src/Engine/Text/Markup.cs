namespace Morvane.Engine;

/// <summary>Takes colour marks out of a text: <c>[RRGGBB]</c> begins a colour, <c>[-]</c> goes back to the one before.</summary>
static class Markup
{
    /// <summary>
    /// Fills in the plain letters and, if there are marks, for each letter the number of its colour: 0 for the label's own.
    /// </summary>
    public static void Read(string text, bool caps, bool plain, List<char> letters, List<byte> numbers, List<Color> colours)
    {
        if (caps)
            text = Language.Capitals(text);
        Span<byte> open = stackalloc byte[16];
        int depth = 0;
        byte number = 0;
        for (int i = 0; i < text.Length; i++)
        {
            if (!plain && text[i] == '[' && Mark(text.AsSpan(i)) is var length and > 0)
            {
                if (length == 3)
                {
                    number = depth > 0 ? open[--depth] : (byte)0;
                }
                else if (depth < open.Length && colours.Count < byte.MaxValue)
                {
                    open[depth++] = number;
                    colours.Add(Color.Parse(text.Substring(i + 1, length - 2)));
                    number = (byte)colours.Count;
                }
                i += length - 1;
                continue;
            }
            letters.Add(text[i]);
            numbers.Add(number);
        }
    }

    /// <summary>Length of the mark that begins here, 0 for none.</summary>
    static int Mark(ReadOnlySpan<char> text)
    {
        if (text.StartsWith("[-]"))
            return 3;
        foreach (int digits in (ReadOnlySpan<int>)[6, 8])
            if (text.Length > digits + 1 && text[digits + 1] == ']' && Color.TryParse(text.Slice(1, digits), out _))
                return digits + 2;
        return 0;
    }
}
