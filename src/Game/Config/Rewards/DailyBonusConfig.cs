namespace QProject;

/// <summary>A daily gift, by the number of days in a row.</summary>
public sealed class DailyBonusConfig
{
    [Unique] public byte day;

    /// <summary>1 gold, 10 to 17 a boost, 20 grenades, 21 aid kits.</summary>
    public byte type;
    public string icon;
    public byte num;
}
