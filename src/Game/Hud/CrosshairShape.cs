namespace QProject;

/// <summary>Shapes of the parts of a crosshair.</summary>
public enum CrosshairShape { Line = 0, Dot = 1, Ring = 2, Corner = 3, Disc = 4 }
