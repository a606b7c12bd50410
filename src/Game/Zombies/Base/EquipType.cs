namespace QProject;

/// <summary>The slots of equipment that can be hit.</summary>
public enum EquipType { Hat = 0, Shield = 1, Pumpkin = 2 }
