namespace QProject;

/// <summary>Which bar a change of health shows.</summary>
public enum ShowHPType { Total = 0, Hat = 1, Shield = 2, Victim = 3 }
