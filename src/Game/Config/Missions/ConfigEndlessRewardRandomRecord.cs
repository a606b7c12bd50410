namespace QProject;

/// <summary>A possible prize in a slot of the wave bonus. The rows are sorted by slot.</summary>
public sealed class ConfigEndlessRewardRandomRecord
{
    [Unique] public byte Id;

    /// <summary>The slot, from 1.</summary>
    public byte Option;

    /// <summary>Chance in percent.</summary>
    public byte Rate;
    public byte IdItem;
    public string ItemName;

    /// <summary>The player's better gun, for which the prize is offered; 0 for any.</summary>
    public byte GunId;
    public int Number;
}
