namespace Morvane.Engine;

/// <summary>The shape in which an emitter's particles start.</summary>
public enum EmitterShape { Point, Sphere, Ring, Disc, Box, Line }
