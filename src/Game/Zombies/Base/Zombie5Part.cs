namespace QProject;

/// <summary>The pieces that can be cut off; their names are part of the names of the loose pieces.</summary>
public enum Zombie5Part { Head = 1, HandL = 2, HandR = 3, LegL = 4, LegR = 5, End = 6 }
