namespace Morvane.Engine;

/// <summary>Where an emitter's particles go: away from its middle, along the effect, or by the world's up and down.</summary>
public enum EmitterWay { Out, Ahead, Up, Down, Back }
