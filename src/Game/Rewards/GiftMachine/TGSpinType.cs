namespace QProject;

/// <summary>How a spin was paid for.</summary>
public enum TGSpinType { Free = 0, Ads = 1, Gold = 2 }
