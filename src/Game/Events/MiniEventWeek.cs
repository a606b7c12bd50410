namespace QProject;

/// <summary>The four places that the gun trial has for its mini events.</summary>
public enum MiniEventWeek { None, Week1, Week2, Week3, Week4 }
