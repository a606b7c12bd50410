namespace GFramework;

/// <summary>A fault in the text of a table, told in one line: file, line, column and what is wrong.</summary>
public sealed class RecordException(string source, int line, string fault) : FormatException($"{source}:{line}: {fault}");
