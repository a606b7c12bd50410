namespace QProject;

/// <summary>How the parts of a crosshair are laid out.</summary>
public enum eTypeTarget { FiveUp = 0, FiveUpRight = 1, FourUp = 2, FourUpRight = 3, Eight = 4, Nine = 5, Crosshair = 6 }
