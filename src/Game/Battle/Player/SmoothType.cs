namespace QProject;

/// <summary>How a turn depends on the length of a drag: in proportion, or faster for longer drags.</summary>
public enum SmoothType { SMOOTH_TYPE_NORMAL = 0, SMOOTH_TYPE_1 = 1, SMOOTH_TYPE_2 = 2, SMOOTH_TYPE_3 = 3 }
