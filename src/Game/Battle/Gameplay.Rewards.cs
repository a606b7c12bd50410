using Morvane.Engine;

namespace QProject;

// Rewards that the player earns during the battle. They are kept until the result screen pays them. The lists do not share
// records.
public sealed partial class Gameplay
{
    /// <summary>
    /// All rewards to pay, the collected items to show one by one, and the wave bonuses. Null before the battle is ready.
    /// </summary>
    [Runtime] public List<ConfigLuckyMissionGiftRecord>? totalReward, itemDrops, waveRewards;

    /// <summary>
    /// Called when a reward is added after the result was computed, because the last
    /// kills are counted a moment after their shot.
    /// </summary>
    [Runtime] public Action? RewardAddedLate;

    /// <summary>Adds a reward that is paid after the battle.</summary>
    public void AddTotalReward(ConfigLuckyMissionGiftRecord record)
    {
        Add(totalReward, record);
        RewardAddedLate?.Invoke();
    }

    /// <summary>
    /// Adds an item to the list on the result screen. This does not pay it: see <see cref="AddTotalReward"/>.
    /// </summary>
    public void AddItemDrop(ConfigLuckyMissionGiftRecord record) => Add(itemDrops, record);

    public void AddWaveReward(ConfigLuckyMissionGiftRecord record) => Add(waveRewards, record);

    static void Add(List<ConfigLuckyMissionGiftRecord>? rewards, ConfigLuckyMissionGiftRecord record)
    {
        if (rewards?.Find(existing => existing.typeGift == record.typeGift && existing.value == record.value) is { } existing)
            existing.number += record.number;
        else
            rewards?.Add(record);
    }

    /// <summary>Number of boosts of one type that the wave bonuses have brought so far.</summary>
    public int GetWaveRewardPermanentBoost(int boosttype) =>
        waveRewards?.Find(reward => reward.typeGift == eTypeLuckyGift.Boost && reward.value == boosttype)?.number ?? 0;
}
