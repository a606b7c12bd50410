namespace QProject;

/// <summary>The four places that the crossbow trial has for its mini games.</summary>
public enum MiniEventWeek { None, Week1, Week2, Week3, Week4 }
