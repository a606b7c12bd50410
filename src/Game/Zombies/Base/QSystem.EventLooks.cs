using Morvane.Engine;

namespace QProject;

// Looks and equipment that live events give to zombies, collected while a battle is loaded.
public sealed partial class QSystem
{
    /// <summary>By the id of the zombie.</summary>
    [Runtime] public Dictionary<int, FrankensteinSkinData> frankensteinskindata = [];

    /// <summary>Model and texture of equipment, by its id.</summary>
    [Runtime] public Dictionary<ushort, string?> zombieEventEquipMesh = [], zombieEventEquipMaterial = [];

    /// <summary>Texture for the body of a kind.</summary>
    [Runtime] public Dictionary<ushort, string?> zombieEventSkinTexture = [];
}
