namespace QProject;

/// <summary>The gift for a day in a row.</summary>
public sealed class DailyBonusConfig
{
    [Unique] public byte day;

    /// <summary>1 gold, 20 grenades, 21 aid kits, anything else a boost.</summary>
    public byte type;
    public string icon;
    public byte num;
}
