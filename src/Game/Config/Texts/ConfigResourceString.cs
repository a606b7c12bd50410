namespace QProject;

/// <summary>The texts that the code names by number.</summary>
public sealed class ConfigResourceString : TextTable;
