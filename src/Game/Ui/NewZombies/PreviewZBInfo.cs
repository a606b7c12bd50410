namespace QProject;

/// <summary>A zombie that is introduced: its row in the table, and what it wears and carries, 0 for nothing.</summary>
/// <param name="IsNew">The player has not met its kind before.</param>
public readonly record struct PreviewZBInfo(int idZB, int idHat, int idShield, bool IsNew = true);
