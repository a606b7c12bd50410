namespace Morvane.Engine;

/// <summary>Where an emitter's particles begin.</summary>
public enum EmitterShape { Point, Ball, Ring, Disc, Box, Line }
