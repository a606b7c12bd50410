namespace QProject;

/// <summary>The four slots of the crossbow trial for mini games.</summary>
public enum MiniEventWeek { None, Week1, Week2, Week3, Week4 }
