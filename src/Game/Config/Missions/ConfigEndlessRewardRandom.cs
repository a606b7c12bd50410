using Morvane.Engine;

namespace QProject;

/// <summary>The prizes of the wave bonus.</summary>
public sealed class ConfigEndlessRewardRandom : GConfigDataTable<ConfigEndlessRewardRandomRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(ConfigEndlessRewardRandomRecord.Id));

    /// <summary>Returns the prize in each slot for a gun.</summary>
    public List<ConfigEndlessRewardRandomRecord> GetRewardRandomByGunId(int gunid)
    {
        // The first three guns have no prizes of their own, and get those of the P90.
        bool isFirstGun = (GunInfos.GUNID)gunid is GunInfos.GUNID.MP5 or GunInfos.GUNID.M1911 or GunInfos.GUNID.M3S90;
        int gun = isFirstGun ? (int)GunInfos.GUNID.P90 : gunid;
        var slots = new List<ConfigEndlessRewardRandomRecord>();
        foreach (var prize in records)
            if (prize.Option == slots.Count + 1 && (prize.GunId == gun || prize.GunId == 0))
                slots.Add(prize);
        return slots;
    }

    /// <summary>
    /// Draws a prize by its chance. If the chances add up to less than 100, the first prize gets
    /// the rest. Returns null for an empty list.
    /// </summary>
    public ConfigEndlessRewardRandomRecord? GetRandomRewardInList(List<ConfigEndlessRewardRandomRecord> rewardlist)
    {
        int remaining = 100;
        foreach (var prize in rewardlist)
        {
            if (RandomSource.Engine.Next(0, remaining) < prize.Rate)
                return prize;
            remaining -= prize.Rate;
            if (remaining <= 0)
                break;
        }
        return rewardlist.FirstOrDefault();
    }

    /// <summary>For developers: makes the ninth slot win much more often.</summary>
    public void CheatBoostReward() => ShiftRates(15);

    public void UnCheatBoostReward() => ShiftRates(-15);

    void ShiftRates(int change)
    {
        foreach (var prize in records)
            prize.Rate = prize.Option switch
            {
                1 or 2 => (byte)(prize.Rate - change),
                9 => (byte)(prize.Rate + 2 * change),
                _ => prize.Rate,
            };
    }
}
