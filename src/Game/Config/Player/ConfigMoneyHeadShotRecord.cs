namespace QProject;

/// <summary>The cash for a head shot, from a player level on.</summary>
public sealed class ConfigMoneyHeadShotRecord
{
    [Unique] public byte ID;
    public byte fromRank, gold;
}
