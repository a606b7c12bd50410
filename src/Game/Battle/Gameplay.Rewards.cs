using Morvane.Engine;

namespace QProject;

/// <summary>What the player earns during the battle, kept until the result pays it out. Each list owns its records.</summary>
public sealed partial class Gameplay
{
    /// <summary>Everything that is paid; what was picked up, shown one by one; and the wave bonuses. None before the battle is ready.</summary>
    [Runtime] public List<ConfigLuckyMissionGiftRecord>? totalReward, itemDrops, waveRewards;

    /// <summary>Told when something more is won after the battle was settled: the last kills are counted a moment after their shot.</summary>
    [Runtime] public Action? CameLate;

    public void AddTotalReward(ConfigLuckyMissionGiftRecord record)
    {
        Add(totalReward, record);
        CameLate?.Invoke();
    }

    public void AddItemDrop(ConfigLuckyMissionGiftRecord record) => Add(itemDrops, record);

    public void AddWaveReward(ConfigLuckyMissionGiftRecord record) => Add(waveRewards, record);

    static void Add(List<ConfigLuckyMissionGiftRecord>? rewards, ConfigLuckyMissionGiftRecord record)
    {
        if (rewards?.Find(known => known.typeGift == record.typeGift && known.value == record.value) is { } same)
            same.number += record.number;
        else
            rewards?.Add(record);
    }

    /// <summary>How many of a boost the wave bonuses have brought so far.</summary>
    public int GetWaveRewardPermanentBoost(int boosttype) =>
        waveRewards?.Find(reward => reward.typeGift == eTypeLuckyGift.Boost && reward.value == boosttype)?.number ?? 0;
}
