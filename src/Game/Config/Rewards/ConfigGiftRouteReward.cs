namespace QProject;

/// <summary>Possible rewards for shooting a gift that crosses the scene.</summary>
public sealed partial class ConfigGiftRouteReward : GConfigDataTable<ConfigGiftRouteRewardRecord>
{
    public float sumPercent { get; private set; }

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(ConfigGiftRouteRewardRecord.ID));
        sumPercent = records.Sum(gift => gift.ParseData());
    }

    public ConfigGiftRouteRewardRecord? GetRadomReward() => WeightedRandom.From(records, gift => gift.percent, sumPercent);
}
