namespace QProject;

/// <summary>A hat or shield of a zombie.</summary>
public sealed class EquipmentItem
{
    [Unique] public ushort EquipmentId;

    /// <summary>1 hat, 4 shield; higher values are equipment of events.</summary>
    public byte EquipmentType;

    /// <summary>The model, relative to the folder of its type.</summary>
    public string SourceName;
    public ushort Hp, Damage;
}
