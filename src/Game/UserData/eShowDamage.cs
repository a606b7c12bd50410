namespace QProject;

/// <summary>Which hits show their damage as a number.</summary>
public enum eShowDamage { IsCrit = 0, Never = 1, Alway = 2, Count = 3 }
