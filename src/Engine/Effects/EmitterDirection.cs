namespace Morvane.Engine;

/// <summary>Direction of an emitter's particles: away from its centre, along the effect, or up and down in the world.</summary>
public enum EmitterDirection { Out, Ahead, Up, Down, Back }
