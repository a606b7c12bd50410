namespace QProject;

/// <summary>Rewards for reaching a wave of the endless mode for the first time.</summary>
public sealed class ConfigEndlessReward : GConfigDataTable<ConfigEndlessRewardRecord>
{
    const int LastWave = 45;

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigEndlessRewardRecord.Wave));

    public ConfigEndlessRewardRecord? GetConfigByWave(int wave) =>
        FindRecordByIndex(nameof(ConfigEndlessRewardRecord.Wave), wave);

    /// <summary>Returns the rewards for a wave. Waves past the last one in the table have its rewards.</summary>
    public bool GetRewardByWave(int wave, out int gold, out int cash)
    {
        var reward = GetConfigByWave(Math.Min(wave, LastWave));
        (gold, cash) = (reward?.FirstRewardGold ?? 0, reward?.RewardCash ?? 0);
        return reward != null;
    }
}
