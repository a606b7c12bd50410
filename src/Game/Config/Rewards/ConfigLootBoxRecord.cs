namespace QProject;

/// <summary>A type of crate that can be opened after some time.</summary>
public sealed class ConfigLootBoxRecord
{
    /// <summary>A <see cref="LootBoxType"/>.</summary>
    [Unique] public byte Type;

    /// <summary>Chance in percent that a found crate is of this kind.</summary>
    public int DropRate;

    /// <summary>Minutes until it can be opened, and the number of minutes that one gold skips.</summary>
    public ushort TimeOpen, SkipMinsPerGold;

    /// <summary>"minimum;maximum". The texts are cleared after they have been parsed into the numbers below.</summary>
    public string RewardCash, RewardGold;

    /// <summary>"chance;minimum;maximum".</summary>
    public string RewardBoost, RewardConsumable;

    /// <summary>"number of skins;minimum;maximum".</summary>
    public string RewardSkinPart;

    [NoColumn] public int MinCash, MaxCash, MinGold, MaxGold;
    [NoColumn] public int RateBoost, MinBoost, MaxBoost;
    [NoColumn] public int RateConsumable, MinConsumable, MaxConsumable;
    [NoColumn] public int NumofTypeSkinPart, MinNumofSkinPart, MaxNumofSkinPart;

    public void ParseData()
    {
        (MinCash, MaxCash) = ReadTwo(ref RewardCash, nameof(RewardCash));
        (MinGold, MaxGold) = ReadTwo(ref RewardGold, nameof(RewardGold));
        (RateBoost, MinBoost, MaxBoost) = ReadThree(ref RewardBoost, nameof(RewardBoost));
        (RateConsumable, MinConsumable, MaxConsumable) = ReadThree(ref RewardConsumable, nameof(RewardConsumable));
        (NumofTypeSkinPart, MinNumofSkinPart, MaxNumofSkinPart) = ReadThree(ref RewardSkinPart, nameof(RewardSkinPart));
    }

    static (int, int) ReadTwo(ref string cell, string column) =>
        ReadNumbers(ref cell, column, 2) is [var first, var second, ..] ? (first, second) : default;

    static (int, int, int) ReadThree(ref string cell, string column) =>
        ReadNumbers(ref cell, column, 3) is [var first, var second, var third, ..] ? (first, second, third) : default;

    static int[] ReadNumbers(ref string cell, string column, int requiredCount)
    {
        if (cell.Length == 0)
            return [];
        int[] numbers = NumberList.Parse(cell, column);
        if (numbers.Length < requiredCount)
            throw new FormatException($"{column}: '{cell}' must be {requiredCount} numbers");
        cell = "";
        return numbers;
    }
}
