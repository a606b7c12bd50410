namespace Morvane.Engine;

/// <summary>What happens when a clip reaches its end.</summary>
public enum WrapMode
{
    /// <summary>Uses the mode of the clip itself. A clip without one plays once.</summary>
    Default = 0,

    /// <summary>Stops and returns to its start.</summary>
    Once = 1,

    Loop = 2,
}
