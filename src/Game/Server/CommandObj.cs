namespace QProject;

/// <summary>A command in the queue.</summary>
public sealed record CommandObj(int cmdId, byte[]? data, Action<int, byte[]?> response);
