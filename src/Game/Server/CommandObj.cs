namespace QProject;

/// <summary>A command that waits until <see cref="HttpClient"/> sends it to the server.</summary>
public sealed record CommandObj(int cmdId, byte[]? data, Action<int, byte[]?> response);
