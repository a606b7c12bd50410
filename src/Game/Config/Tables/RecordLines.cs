namespace GFramework;

/// <summary>Enumerates the lines of a text that contain a record.</summary>
public ref struct RecordLines(ReadOnlySpan<char> text, RecordLayoutAttribute layout)
{
    ReadOnlySpan<char> rest = text;

    /// <summary>The current line, without its line break.</summary>
    public ReadOnlySpan<char> Current { get; private set; }

    /// <summary>Its line number in the text, from 1. Skipped lines count.</summary>
    public int Number { get; private set; }

    public bool MoveNext()
    {
        while (!rest.IsEmpty)
        {
            int end = rest.IndexOfAny('\n', '\r');
            Current = end < 0 ? rest : rest[..end];
            int next = end < 0 ? rest.Length : end + (rest[end..].StartsWith("\r\n") ? 2 : 1);
            rest = rest[next..];
            Number++;
            if (Number > layout.HeaderLines && !(layout.HasComments && Current.TrimStart().StartsWith("//")))
                return true;
        }
        return false;
    }
}
