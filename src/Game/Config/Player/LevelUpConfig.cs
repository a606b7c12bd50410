namespace QProject;

/// <summary>What reaching a rank pays. The row of rank 0 holds what each rank past the last written one adds.</summary>
public sealed class LevelUpConfig
{
    [Unique] public byte level;

    /// <summary>Text id of the rank's name.</summary>
    public byte idNameRank;

    /// <summary>Cash and gold.</summary>
    public int gameMoney;
    public byte payMoney;

    /// <summary>The kind of boost, by <see cref="PackConfig.typeA"/>.</summary>
    public byte boostID;
    public string iconName;
    public byte boostNum;

    public LevelUpConfig Clone() => (LevelUpConfig)MemberwiseClone();
}
