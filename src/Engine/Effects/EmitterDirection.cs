namespace Morvane.Engine;

/// <summary>
/// Direction of an emitter's particles: away from its centre, along the effect's forward direction or
/// against it, or up and down in the world.
/// </summary>
public enum EmitterDirection { Outward, Forward, Up, Down, Backward }
