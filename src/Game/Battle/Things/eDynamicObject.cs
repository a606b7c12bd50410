namespace QProject;

/// <summary>Types of behaviour of a <see cref="ControlDynamicObject"/>.</summary>
public enum eDynamicObject { Gift = 0, Environment = 1 }
