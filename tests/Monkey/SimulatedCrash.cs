namespace Morvane.Monkey;

/// <summary>Ends a run as a crash or a power cut does, without any shutdown code.</summary>
sealed class SimulatedCrash : Exception;
