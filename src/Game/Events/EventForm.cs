namespace QProject;

/// <summary>
/// Type of a live event: crates that cost tokens, or a ladder whose ranks are reached
/// with tokens. Any other value turns off both.
/// </summary>
public enum EventForm { FORM1 = 1, FORM2 = 2 }
