namespace QProject;

/// <summary>The kind of battle that is prepared or played.</summary>
public enum MissionType
{
    None = -1,
    Normal = 0,
    /// <summary>A battle with a lent gun.</summary>
    Trial = 1,
    Endless = 2,
    Challenge = 3,
    Sniper = 4,
    AR = 5,
    Frankenstein = 6,
    CrossbowEventTrialTarget = 7,
    CrossbowEventTrialZombie = 8,
    CrossbowEventTrialBullseye = 9,
}
