namespace Morvane.Engine;

/// <summary>A mistake in a content file, with its line number.</summary>
public sealed class ContentException(int line, string mistake) : Exception(mistake)
{
    public int Line { get; } = line;
}
