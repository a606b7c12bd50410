namespace QProject;

/// <summary>An extra at the end of a battle; battles also collect what they pay in such entries.</summary>
public sealed class ConfigLuckyMissionGiftRecord
{
    [Unique] public byte ID;
    public byte Type;

    /// <summary>For a consumable 0 grenades, 1 aid kits; for a boost which one.</summary>
    public byte value;
    public int number;

    /// <summary>Chance.</summary>
    public float percent;

    [NoColumn] public eTypeLuckyGift typeGift;

    public ConfigLuckyMissionGiftRecord() { }

    public ConfigLuckyMissionGiftRecord(ConfigLuckyMissionGiftRecord other) =>
        (ID, Type, typeGift, value, number, percent) =
            (other.ID, other.Type, other.typeGift, other.value, other.number, other.percent);

    public void ParseData() => typeGift = (eTypeLuckyGift)Type;
}
