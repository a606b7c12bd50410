namespace QProject;

/// <summary>The side of the screen that an attack came from.</summary>
public enum ePlayerBehit { Bottom = 0, Left = 1, Right = 2, Top = 3 }
