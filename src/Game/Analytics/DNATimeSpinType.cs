namespace QProject;

/// <summary>How a spin of the gift machine was paid for.</summary>
public enum DNATimeSpinType { FREE = 0, VIDEO_ADS = 1, GOLD = 2 }
