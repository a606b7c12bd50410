namespace Morvane.Engine;

/// <summary>The game cannot run here, for a reason that the player can mend.</summary>
public sealed class HostException(string message) : Exception(message);
