namespace QProject;

/// <summary>An extra reward at the end of a battle. Battles also collect their other rewards in such records.</summary>
public sealed class ConfigLuckyMissionGiftRecord
{
    [Unique] public byte ID;
    public byte Type;

    /// <summary>For consumables 0 grenades, 1 aid kits; for boosts an <see cref="eTypeBoost"/>.</summary>
    public byte value;
    public int number;

    /// <summary>Chance in percent.</summary>
    public float percent;

    [NoColumn] public eTypeLuckyGift typeGift;

    public ConfigLuckyMissionGiftRecord() { }

    public ConfigLuckyMissionGiftRecord(ConfigLuckyMissionGiftRecord other) =>
        (ID, Type, typeGift, value, number, percent) =
            (other.ID, other.Type, other.typeGift, other.value, other.number, other.percent);

    public void ParseData() => typeGift = (eTypeLuckyGift)Type;
}
