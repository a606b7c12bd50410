namespace QProject;

/// <summary>Level of detail of the zombie models.</summary>
public enum ZombieQuality { None = 0, High = 1, Mid = 2, Low = 3 }
