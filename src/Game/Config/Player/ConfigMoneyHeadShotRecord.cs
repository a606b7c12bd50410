namespace QProject;

/// <summary>The cash for a head shot, from a rank on.</summary>
public sealed class ConfigMoneyHeadShotRecord
{
    [Unique] public byte ID;
    public byte fromRank, gold;
}
