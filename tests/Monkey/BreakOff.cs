namespace Morvane.Monkey;

/// <summary>Ends a run as a crash or a power cut does: nobody is told.</summary>
sealed class BreakOff : Exception;
