namespace QProject;

/// <summary>A hat or shield of a zombie.</summary>
public sealed class EquipmentItem
{
    [Unique] public ushort EquipmentId;

    /// <summary>1 a hat, 4 a shield, above that what events bring.</summary>
    public byte EquipmentType;

    /// <summary>The model, within the folder of its kind.</summary>
    public string SourceName;
    public ushort Hp, Damage;
}
