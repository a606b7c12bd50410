using System.Runtime.CompilerServices;

namespace QProject;

/// <summary>A quest that was drawn from a table, as the record keeps it.</summary>
public abstract class DrawnQuestData<TType, TDifficulty, TStatus>
    where TType : struct, Enum
    where TDifficulty : struct, Enum
    where TStatus : struct, Enum
{
    public TType questType;
    /// <summary>Text ids of the description and of the object that it names.</summary>
    public int descriptionId;
    public int objectId;
    /// <summary>The count needed.</summary>
    public int counterObjective;
    public int curCounter;
    public int oldCounter;
    /// <summary>Cash, or event tokens for an event's quest.</summary>
    public int rewardMoney;
    public int rewardGold;
    public TDifficulty difficulty;
    public TStatus status;

    /// <summary>All fields in their order, as saves keep them.</summary>
    internal int[] Values
    {
        get => [Unsafe.BitCast<TType, int>(questType), descriptionId, objectId, counterObjective, curCounter, oldCounter, rewardMoney,
            rewardGold, Unsafe.BitCast<TDifficulty, int>(difficulty), Unsafe.BitCast<TStatus, int>(status)];
        init
        {
            questType = Unsafe.BitCast<int, TType>(value[0]);
            (descriptionId, objectId, counterObjective) = (value[1], value[2], value[3]);
            (curCounter, oldCounter, rewardMoney, rewardGold) = (value[4], value[5], value[6], value[7]);
            difficulty = Unsafe.BitCast<int, TDifficulty>(value[8]);
            status = Unsafe.BitCast<int, TStatus>(value[9]);
        }
    }
}
