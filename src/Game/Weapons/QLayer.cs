namespace QProject;

/// <summary>The layers of a battle scene.</summary>
public enum QLayer
{
    Default = 0,
    UI = 8,
    StaticObject = 9,
    DynamicObject = 10,
    Fence = 11,
    Zombie = 12,
    Bullet = 13,
    /// <summary>The ground, and walls that hide what is behind them.</summary>
    Ground = 14,
    Equipment = 15,
    /// <summary>Bones of a ragdoll.</summary>
    Bip = 16,
    /// <summary>Severed body parts.</summary>
    ZombiePart = 17,
    /// <summary>The player's hands and what they hold, drawn by a camera of their own.</summary>
    Hands = 20,
    UILoading = 31,
}
