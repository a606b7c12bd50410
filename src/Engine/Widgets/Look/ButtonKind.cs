namespace Morvane.Engine;

/// <summary>What a button is for; its colour follows from that.</summary>
public enum ButtonKind
{
    /// <summary>The next step: one a screen.</summary>
    Go,

    /// <summary>Everything else that matters, and real money.</summary>
    Paper,

    /// <summary>Second rank, and the way out.</summary>
    Steel,

    /// <summary>Costs gold.</summary>
    Gold,

    /// <summary>Costs cash.</summary>
    Cash,

    /// <summary>Loses something.</summary>
    Danger,
}
