namespace QProject;

/// <summary>
/// Rewards for reaching a rank. The row of rank 0 contains the cash that each rank past the end of the table adds.
/// </summary>
public sealed class LevelUpConfig
{
    [Unique] public byte level;

    /// <summary>Text id of the rank's name.</summary>
    public byte idNameRank;

    /// <summary>Cash.</summary>
    public int gameMoney;

    /// <summary>Gold.</summary>
    public byte payMoney;

    /// <summary>A boost, grenades or aid kits, by <see cref="PackConfig.typeA"/>.</summary>
    public byte boostID;
    public string iconName;
    public byte boostNum;

    public LevelUpConfig Clone() => (LevelUpConfig)MemberwiseClone();
}
