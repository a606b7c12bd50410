namespace QProject;

/// <summary>What a hit on a worn piece is aimed at.</summary>
public enum EquipType { Hat = 0, Shield = 1, Pumpkin = 2 }
