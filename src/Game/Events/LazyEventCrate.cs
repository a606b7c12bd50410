namespace QProject;

/// <summary>The crates of the live event.</summary>
public enum LazyEventCrate { CHEAP = 0, EPIC = 1 }
