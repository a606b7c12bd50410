using System.Runtime.CompilerServices;

namespace QProject;

/// <summary>A drawn quest with the fields that the record stores.</summary>
public abstract class SavedQuestData<TType, TDifficulty, TStatus> : DrawnQuestData
    where TType : struct, Enum
    where TDifficulty : struct, Enum
    where TStatus : struct, Enum
{
    public TType questType;
    public TDifficulty difficulty;
    public TStatus status;

    private protected override (int Difficulty, int Type) SortKey =>
        (Unsafe.BitCast<TDifficulty, int>(difficulty), Unsafe.BitCast<TType, int>(questType));

    /// <summary>All fields, in the order in which they are saved.</summary>
    internal int[] Values
    {
        get => [SortKey.Type, descriptionId, objectId, counterObjective, curCounter, oldCounter, rewardMoney, rewardGold, SortKey.Difficulty,
            Unsafe.BitCast<TStatus, int>(status)];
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
