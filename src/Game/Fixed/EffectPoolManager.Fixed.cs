using System.Numerics;
using Morvane.Engine;

namespace QProject;

public sealed partial class EffectPoolManager
{
    /// <summary>An active copy. Whoever asks puts it where it belongs.</summary>
    public SceneObject? SpawnEff(string effPath) => SpawnEff(effPath, Vector3.Zero);
}
