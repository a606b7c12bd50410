namespace QProject;

/// <summary>Things in a scene that can be shot to pieces.</summary>
public enum eTypeDynamicObject { Gift = 0, FuelTank = 1, LiquidNitrogen = 2, EventObject = 3 }
