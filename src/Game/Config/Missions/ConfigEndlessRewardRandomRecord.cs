namespace QProject;

/// <summary>Something that a slot of the wave bonus can hold. Rows stand in the order of their slots.</summary>
public sealed class ConfigEndlessRewardRandomRecord
{
    [Unique] public byte Id;

    /// <summary>The slot, from 1.</summary>
    public byte Option;

    /// <summary>Chance in percent.</summary>
    public byte Rate;
    public byte IdItem;
    public string ItemName;

    /// <summary>The gun in hand for which it is offered, 0 for any.</summary>
    public byte GunId;
    public int Number;
}
