namespace QProject;

/// <summary>Body parts that can be severed. The file names of severed parts contain these names.</summary>
public enum Zombie5Part { Head = 1, HandL = 2, HandR = 3, LegL = 4, LegR = 5, End = 6 }
