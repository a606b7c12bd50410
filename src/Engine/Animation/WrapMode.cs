namespace Morvane.Engine;

/// <summary>What happens when a clip has reached its end.</summary>
public enum WrapMode
{
    /// <summary>What the clip itself says; a clip that says nothing plays once.</summary>
    Default = 0,

    /// <summary>It stops and goes back to its start.</summary>
    Once = 1,

    Loop = 2,
}
