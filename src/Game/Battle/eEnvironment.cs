namespace QProject;

/// <summary>Kinds of scene objects that can be shot.</summary>
public enum eEnvironment { FuelTank = 0, LiquidNitrogen = 1, EventObject = 2 }
