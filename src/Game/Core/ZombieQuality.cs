namespace QProject;

/// <summary>How finely zombies are modelled.</summary>
public enum ZombieQuality { None = 0, High = 1, Mid = 2, Low = 3 }
