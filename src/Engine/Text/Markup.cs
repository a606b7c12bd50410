namespace Morvane.Engine;

/// <summary>Removes colour tags from a text: <c>[RRGGBB]</c> starts a colour, <c>[-]</c> returns to the previous one.</summary>
static class Markup
{
    /// <summary>
    /// Adds the characters without the tags, and for each one the number of its colour: 0
    /// for the label's own, else counted from 1.
    /// </summary>
    public static void Read(string text, bool caps, bool plain, List<char> characters, List<byte> colourNumbers, List<Color> colours)
    {
        if (caps)
            text = Language.ToUpper(text);
        Span<byte> outerColours = stackalloc byte[16];
        int depth = 0;
        byte colourNumber = 0;
        for (int i = 0; i < text.Length; i++)
        {
            if (!plain && text[i] == '[' && GetTagLength(text.AsSpan(i)) is var length and > 0)
            {
                if (length == 3)
                {
                    colourNumber = depth > 0 ? outerColours[--depth] : (byte)0;
                }
                else if (depth < outerColours.Length && colours.Count < byte.MaxValue)
                {
                    outerColours[depth++] = colourNumber;
                    colours.Add(Color.Parse(text.Substring(i + 1, length - 2)));
                    colourNumber = (byte)colours.Count;
                }
                i += length - 1;
                continue;
            }
            characters.Add(text[i]);
            colourNumbers.Add(colourNumber);
        }
    }

    /// <summary>Returns the length of the tag at the start of the text; 0 if there is none.</summary>
    static int GetTagLength(ReadOnlySpan<char> text)
    {
        if (text.StartsWith("[-]"))
            return 3;
        foreach (int digits in (ReadOnlySpan<int>)[6, 8])
            if (text.Length > digits + 1 && text[digits + 1] == ']' && Color.TryParse(text.Slice(1, digits), out _))
                return digits + 2;
        return 0;
    }
}
