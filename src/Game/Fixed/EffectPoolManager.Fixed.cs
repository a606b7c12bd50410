using System.Numerics;
using Morvane.Engine;

namespace QProject;

public sealed partial class EffectPoolManager
{
    /// <summary>Spawns an active effect at the origin. The caller has to position it.</summary>
    public SceneObject? SpawnEff(string effPath) => SpawnEff(effPath, Vector3.Zero);
}
