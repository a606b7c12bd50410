namespace GFramework;

/// <summary>Enumerates the lines of a text that contain a record.</summary>
public ref struct RecordLines(ReadOnlySpan<char> text, RecordLayoutAttribute layout)
{
    ReadOnlySpan<char> remaining = text;

    /// <summary>The current line, without its line break.</summary>
    public ReadOnlySpan<char> Current { get; private set; }

    /// <summary>Its line number in the text, from 1. Skipped lines count.</summary>
    public int Number { get; private set; }

    public bool MoveNext()
    {
        while (!remaining.IsEmpty)
        {
            int end = remaining.IndexOfAny('\n', '\r');
            Current = end < 0 ? remaining : remaining[..end];
            int next = end < 0 ? remaining.Length : end + (remaining[end..].StartsWith("\r\n") ? 2 : 1);
            remaining = remaining[next..];
            Number++;
            if (Number > layout.HeaderLines && !(layout.HasComments && Current.TrimStart().StartsWith("//")))
                return true;
        }
        return false;
    }
}
