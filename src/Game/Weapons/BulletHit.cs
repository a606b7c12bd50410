using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>One impact of a shot: what was hit, where, and how far from the shot's start.</summary>
public record struct BulletHit(Transform hitObject, Vector3 hitPosition, float distance);
