namespace QProject;

/// <summary>The kind of battle that is prepared or played.</summary>
public enum MissionType
{
    None = -1,
    /// <summary>A mission on the map.</summary>
    Normal = 0,
    /// <summary>A battle with a lent gun.</summary>
    Trial = 1,
    Endless = 2,
    Challenge = 3,
    Sniper = 4,
    /// <summary>The fight at home.</summary>
    AR = 5,
    /// <summary>The boss challenge of a live event.</summary>
    Frankenstein = 6,
    /// <summary>Crossbow mini game with many kinds of targets.</summary>
    CrossbowEventTrialTarget = 7,
    /// <summary>Crossbow mini game with tough zombies.</summary>
    CrossbowEventTrialZombie = 8,
    /// <summary>Crossbow mini game with bull's-eyes.</summary>
    CrossbowEventTrialBullseye = 9,
}
