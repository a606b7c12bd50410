namespace QProject;

/// <summary>The phases of a turning reel: it gains speed, runs, slows down and comes to rest.</summary>
public enum SpinState { None = 0, Start = 1, Up = 2, Down = 3, End = 4 }
