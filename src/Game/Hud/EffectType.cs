namespace QProject;

/// <summary>What a thing of the scene is made of, as bullets find out.</summary>
public enum EffectType { None = 0, Wall = 1, Ground = 2, Iron = 3 }
