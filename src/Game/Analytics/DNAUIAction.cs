namespace QProject;

/// <summary>How a control was used.</summary>
public enum DNAUIAction { NONE = 0, CLICK = 1, SLIDE = 2, AUTO = 3 }
