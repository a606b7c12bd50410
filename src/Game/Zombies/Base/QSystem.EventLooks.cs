using Morvane.Engine;

namespace QProject;

// What live events dress zombies in, found while a battle is loaded.
public sealed partial class QSystem
{
    /// <summary>By the number of the zombie.</summary>
    [Runtime] public Dictionary<int, FrankensteinSkinData> frankensteinskindata = [];

    /// <summary>Model and picture of a piece, by its number.</summary>
    [Runtime] public Dictionary<ushort, string?> zombieEventEquipMesh = [], zombieEventEquipMaterial = [];

    /// <summary>The picture for a kind's body.</summary>
    [Runtime] public Dictionary<ushort, string?> zombieEventSkinTexture = [];
}
