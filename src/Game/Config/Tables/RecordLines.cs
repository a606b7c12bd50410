namespace GFramework;

/// <summary>Walks over the lines of a text that hold a record.</summary>
public ref struct RecordLines(ReadOnlySpan<char> text, RecordLayoutAttribute layout)
{
    ReadOnlySpan<char> rest = text;

    /// <summary>The line as it stands, without its break.</summary>
    public ReadOnlySpan<char> Current { get; private set; }

    /// <summary>Its number in the text, from 1 and with all skipped lines.</summary>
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
