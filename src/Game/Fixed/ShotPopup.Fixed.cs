using System.Numerics;
using Morvane.Engine;

namespace QProject;

public sealed partial class ShotPopup
{
    /// <summary>Spawns a copy of a word from the pool. Returns null if there is no word for this kind.</summary>
    public SceneObject? SpawnEffect(int index, Vector3 position, Quaternion rotation) =>
        listParticleSystem[index].OrNull() is { } word ? behitPool.OrNull()?.Spawn(word.SceneObject, position, rotation) : null;
}
