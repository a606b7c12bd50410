namespace QProject;

/// <summary>A zombie to be introduced: its table row, hat and shield; 0 for none.</summary>
/// <param name="IsNew">Whether the player has not met this kind before.</param>
public readonly record struct PreviewZBInfo(int idZB, int idHat, int idShield, bool IsNew = true);
