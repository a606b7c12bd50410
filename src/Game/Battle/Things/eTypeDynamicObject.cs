namespace QProject;

/// <summary>Scene objects that shots can destroy.</summary>
public enum eTypeDynamicObject { Gift = 0, FuelTank = 1, LiquidNitrogen = 2, EventObject = 3 }
