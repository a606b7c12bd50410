namespace QProject;

/// <summary>Texts that the code refers to by id.</summary>
public sealed class ConfigResourceString : TextTable;
