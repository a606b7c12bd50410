namespace QProject;

/// <summary>How such a thing behaves.</summary>
public enum eDynamicObject { Gift = 0, Environment = 1 }
