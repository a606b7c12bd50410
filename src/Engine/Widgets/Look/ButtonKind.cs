namespace Morvane.Engine;

/// <summary>What a button is for, which determines its colour.</summary>
public enum ButtonKind
{
    /// <summary>The next step. One per screen.</summary>
    Go,

    /// <summary>Other important actions, and purchases with real money.</summary>
    Paper,

    /// <summary>Secondary actions, and leaving the screen.</summary>
    Steel,

    /// <summary>Costs gold.</summary>
    Gold,

    /// <summary>Costs cash.</summary>
    Cash,

    /// <summary>Actions by which the player loses something.</summary>
    Danger,
}
