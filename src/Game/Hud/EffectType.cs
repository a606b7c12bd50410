namespace QProject;

/// <summary>The material of a scene object, which determines the effect and the sound of bullet hits.</summary>
public enum EffectType { None = 0, Wall = 1, Ground = 2, Iron = 3 }
