namespace GFramework;

/// <summary>An error in the text of a table. The message is one line with file, line, column and problem.</summary>
public sealed class RecordException(string source, int line, string error) : FormatException($"{source}:{line}: {error}");
