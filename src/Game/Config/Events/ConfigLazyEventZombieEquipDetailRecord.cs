namespace QProject;

/// <summary>How a thing sits on a kind of zombie.</summary>
public sealed class ConfigLazyEventZombieEquipDetailRecord
{
    [Unique] public ushort Id;
    public ushort EquipId;

    /// <summary>The kind; 1 also stands for kinds without a row.</summary>
    public ushort ZombieId;
    public float PosX, PosY, PosZ, RotX, RotY, RotZ, ScaleX, ScaleY, ScaleZ;
}
