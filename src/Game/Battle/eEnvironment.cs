namespace QProject;

/// <summary>Kinds of things in a scene that can be shot.</summary>
public enum eEnvironment { FuelTank = 0, LiquidNitrogen = 1, EventObject = 2 }
