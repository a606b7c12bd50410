namespace QProject;

/// <summary>A health bar that waits to be shown.</summary>
/// <param name="value">How full it is, 0 to 1.</param>
public readonly record struct PosShowHP(float value, ShowHPType hpType);
