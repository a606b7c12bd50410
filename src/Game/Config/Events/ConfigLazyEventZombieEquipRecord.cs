namespace QProject;

/// <summary>Equipment that zombies wear or hold during an event.</summary>
public sealed class ConfigLazyEventZombieEquipRecord
{
    [Unique] public ushort EquipId;
    public string MeshName, MaterialName;

    /// <summary>Position and size of its hit box.</summary>
    public float ColliderPosX, ColliderPosY, ColliderPosZ, ColliderSizeX, ColliderSizeY, ColliderSizeZ;
}
