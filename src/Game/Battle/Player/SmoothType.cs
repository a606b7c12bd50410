namespace QProject;

/// <summary>How a turn follows a drag: evenly, or the faster the longer it is.</summary>
public enum SmoothType { SMOOTH_TYPE_NORMAL = 0, SMOOTH_TYPE_1 = 1, SMOOTH_TYPE_2 = 2, SMOOTH_TYPE_3 = 3 }
