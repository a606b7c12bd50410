namespace QProject;

/// <summary>The cash for a headshot from a rank on.</summary>
public sealed class ConfigMoneyHeadShotRecord
{
    [Unique] public byte ID;
    public byte fromRank, gold;
}
