namespace QProject;

/// <summary>A command that waits for its turn.</summary>
public sealed record CommandObj(int cmdId, byte[]? data, Action<int, byte[]?> response);
