namespace QProject;

/// <summary>Position, rotation and scale of event equipment on a kind of zombie.</summary>
public sealed class ConfigLazyEventZombieEquipDetailRecord
{
    [Unique] public ushort Id;
    public ushort EquipId;

    /// <summary>The kind of zombie. The row of kind 1 also applies to kinds without a row.</summary>
    public ushort ZombieId;
    public float PosX, PosY, PosZ, RotX, RotY, RotZ, ScaleX, ScaleY, ScaleZ;
}
