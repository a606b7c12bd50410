namespace Morvane.Engine;

/// <summary>Thrown if the game cannot run on this machine, for a reason that the player can fix.</summary>
public sealed class HostException(string message) : Exception(message);
