namespace QProject;

/// <summary>The phases of a spinning reel: it speeds up, runs, slows down, and stops.</summary>
public enum SpinState { None = 0, Start = 1, Up = 2, Down = 3, End = 4 }
