namespace QProject;

/// <summary>Something that zombies wear or hold during an event.</summary>
public sealed class ConfigLazyEventZombieEquipRecord
{
    [Unique] public ushort EquipId;
    public string MeshName, MaterialName;

    /// <summary>The box in which shots hit it.</summary>
    public float ColliderPosX, ColliderPosY, ColliderPosZ, ColliderSizeX, ColliderSizeY, ColliderSizeZ;
}
